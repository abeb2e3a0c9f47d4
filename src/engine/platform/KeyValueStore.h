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

    /// Writes what the device has refused so far; false when it still does.
    bool save();

    /// Whether the next run will find the present value.
    bool isSaved(std::string_view key) const;

private:
    bool write() const;

    std::filesystem::path file; ///< Empty when there is no data folder.
    std::unique_ptr<nlohmann::json> values;
    std::unique_ptr<nlohmann::json> saved; ///< What the file holds.
};

} // namespace engine
