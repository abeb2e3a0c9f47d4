#include "engine/platform/KeyValueStore.h"

#include "engine/platform/Folders.h"
#include "engine/platform/Json.h"
#include "engine/platform/Log.h"

#include <fcntl.h>
#include <unistd.h>

#include <fstream>
#include <system_error>
#include <utility>

namespace engine
{

using nlohmann::json;

namespace
{
/// Whatever the file holds may be known to nobody else, so the next write must not replace it, nor a later
/// damaged one.
void setAside(const std::filesystem::path& file)
{
    std::error_code error;
    std::filesystem::path aside = file;
    do
    {
        aside += ".damaged";
    } while (std::filesystem::exists(aside, error));
    std::filesystem::rename(file, aside, error);
    log::warning("{} is damaged; starting with an empty store", file.string());
}

json readFile(const std::filesystem::path& file)
{
    std::error_code error;
    if (!std::filesystem::exists(file, error))
    {
        return json::object(); // The first start.
    }
    json content = readJson(std::ifstream(file));
    if (!content.is_object())
    {
        setAside(file);
        return json::object();
    }
    return content;
}

/// Waits until the device has the bytes; otherwise the new name might get there before them.
bool flushToDevice(const std::filesystem::path& file)
{
    const int descriptor = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    const bool isFlushed = descriptor >= 0 && fsync(descriptor) == 0;
    if (descriptor >= 0)
    {
        close(descriptor);
    }
    return isFlushed;
}
} // namespace

KeyValueStore::KeyValueStore(std::string_view name)
    : file(dataFolder().empty() ? "" : dataFolder() / (std::string(name) + ".json")),
      values(std::make_unique<json>(readFile(file))), saved(std::make_unique<json>(*values))
{
}

KeyValueStore::~KeyValueStore() = default;

bool KeyValueStore::has(std::string_view key) const
{
    return values->contains(key);
}

json KeyValueStore::get(std::string_view key) const
{
    const auto entry = values->find(key);
    return entry == values->end() ? json() : *entry;
}

bool KeyValueStore::set(std::string_view key, json value)
{
    (*values)[std::string(key)] = std::move(value);
    return save();
}

bool KeyValueStore::remove(std::string_view key)
{
    return values->erase(std::string(key)) == 0 || save();
}

bool KeyValueStore::save()
{
    if (*values != *saved)
    {
        if (!write())
        {
            log::warning("{} can't be written", file.empty() ? "a store without a folder" : file.string());
            return false;
        }
        *saved = *values;
    }
    return true;
}

bool KeyValueStore::isSaved(std::string_view key) const
{
    const auto entry = saved->find(key);
    return (entry == saved->end() ? json() : *entry) == get(key);
}

bool KeyValueStore::write() const
{
    if (file.empty())
    {
        return false;
    }
    std::filesystem::path next = file;
    next += ".new";
    std::ofstream stream(next, std::ios::trunc);
    stream << values->dump(2, ' ', false, json::error_handler_t::replace);
    stream.close();

    const bool isWritten = stream && flushToDevice(next);
    std::error_code error;
    if (isWritten)
    {
        std::filesystem::rename(next, file, error); // Takes the old file's place in one step.
    }
    return isWritten && !error;
}

} // namespace engine
