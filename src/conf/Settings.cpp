#include "conf/Settings.h"

#include "engine/platform/Folders.h"
#include "engine/platform/Json.h"
#include "engine/platform/Log.h"

#include <charconv>
#include <fstream>

namespace
{

using nlohmann::json;

json readFile()
{
    const auto path = engine::appFolder() / "conf/settings.json";
    std::ifstream file(path);
    if (!file)
    {
        return json::object();
    }
    json content = engine::readJson(file);
    if (!content.is_object())
    {
        engine::log::warning("{} is not a JSON object, so no setting holds", path.string());
        return json::object();
    }
    return content;
}

json& content()
{
    static json settings = readFile();
    return settings;
}

json::json_pointer pointerTo(std::string_view name)
{
    return json::json_pointer("/" + std::string(name));
}

json find(std::string_view name)
{
    const json::json_pointer pointer = pointerTo(name);
    return content().contains(pointer) ? content().at(pointer) : json();
}

} // namespace

bool Settings::has(std::string_view name)
{
    return !find(name).is_null();
}

std::string Settings::text(std::string_view name)
{
    const json value = find(name);
    return value.is_string() ? value.get<std::string>() : "";
}

int Settings::number(std::string_view name)
{
    const json value = find(name);
    int number = 0;
    if (value.is_string()) // As a command line gives them.
    {
        const std::string digits = value;
        std::from_chars(digits.data(), digits.data() + digits.size(), number);
    }
    return value.is_number() ? value.get<int>() : number;
}

void Settings::set(std::string_view name, std::string value)
{
    content()[pointerTo(name)] = std::move(value);
}
