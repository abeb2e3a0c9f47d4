#pragma once

#include <nlohmann/json.hpp>

#include <string>
#include <string_view>
#include <vector>

/// The notation of reports and bills: the members of a JSON object without its braces, each with a comma
/// behind it. Names and texts stand in single or double quotes. What is missing or of another type reads as
/// nothing.
namespace notation
{

using Json = nlohmann::json;

/// Null when it can't be read.
Json parseFragment(std::string_view fragment);
Json parse(std::string_view text);

/// Null when there is none.
const Json& member(const Json& object, std::string_view name);
const Json& element(const Json& list, std::size_t index);

int number(const Json& value);
std::string text(const Json& value);
std::vector<int> numbers(const Json& value);

} // namespace notation
