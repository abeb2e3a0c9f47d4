#pragma once

#include <nlohmann/json_fwd.hpp>

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>

namespace engine
{

/// Small values that outlive the application. Each write leaves either the old or the new file, whatever
/// happens meanwhile.
class KeyValueStore
{
public:
    /// Opens the store of that name in the data folder, or an empty one.
    explicit KeyValueStore(std::string_view name);
    ~KeyValueStore();

    bool has(std::string_view key) const;

    /// Null when nothing is stored.
    nlohmann::json get(std::string_view key) const;

    /// False when the device refused; the value holds for this run all the same.
    bool set(std::string_view key, nlohmann::json value);
    bool remove(std::string_view key);
    bool clear();

private:
    bool save() const;

    std::filesystem::path file;
    std::unique_ptr<nlohmann::json> values;
};

} // namespace engine
