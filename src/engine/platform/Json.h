#pragma once

#include <nlohmann/json.hpp>

#include <cstdint>
#include <ios>
#include <utility>

namespace engine
{

/// Reads JSON that others have written, from a text or a stream. What can't be read, or is nested so deeply
/// that a copy would overflow the stack, comes back discarded.
template<class Input>
nlohmann::json readJson(Input&& input)
{
    using nlohmann::json;
    constexpr int deepest = 50;
    bool isTooDeep = false;
    const auto checkDepth = [&isTooDeep](int depth, json::parse_event_t, const json&)
    {
        isTooDeep = isTooDeep || depth > deepest;
        return !isTooDeep;
    };
    try
    {
        json content = json::parse(std::forward<Input>(input), checkDepth, false);
        return isTooDeep ? json(json::value_t::discarded) : content;
    }
    catch (const std::ios_base::failure&) // The device fails, or the file is a folder.
    {
        return json::value_t::discarded;
    }
}

/// Anything but a whole number counts as absent.
inline std::int64_t numberIn(const nlohmann::json& object, const char* key, std::int64_t otherwise)
{
    const auto value = object.find(key);
    return value != object.end() && value->is_number_integer() ? value->get<std::int64_t>() : otherwise;
}

} // namespace engine
