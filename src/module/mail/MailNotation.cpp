#include "module/mail/MailNotation.h"

#include "engine/platform/Json.h"

#include <algorithm>
#include <limits>

namespace notation
{

namespace
{

const Json nothing;

/// Writes every text in double quotes, as the JSON library wants them, whatever other quotes it holds.
std::string withDoubleQuotes(std::string_view text)
{
    std::string result;
    char quote = 0; // Of the text that we are in.
    for (std::size_t index = 0; index < text.size(); ++index)
    {
        const char letter = text[index];
        const bool isQuote = letter == '\'' || letter == '"';
        if (quote != 0 && letter == '\\' && index + 1 < text.size())
        {
            ++index;
            result += text[index] == '\'' ? "'" : std::string{'\\', text[index]};
        }
        else if (isQuote && (quote == 0 || quote == letter))
        {
            quote = quote == 0 ? letter : '\0';
            result += '"';
        }
        else if (letter == '"')
        {
            result += "\\\"";
        }
        else
        {
            result += letter;
        }
    }
    return result;
}

} // namespace

Json parse(std::string_view text)
{
    Json result = engine::readJson(withDoubleQuotes(text));
    if (result.is_discarded())
    {
        result = nullptr;
    }
    return result;
}

Json parseFragment(std::string_view fragment)
{
    return parse("{" + std::string(fragment) + "'r':1}");
}

const Json& member(const Json& object, std::string_view name)
{
    const auto found = object.is_object() ? object.find(name) : object.end();
    return object.is_object() && found != object.end() ? *found : nothing;
}

const Json& element(const Json& list, std::size_t index)
{
    return list.is_array() && index < list.size() ? list[index] : nothing;
}

int number(const Json& value)
{
    constexpr double highest = std::numeric_limits<int>::max();
    return value.is_number() ? static_cast<int>(std::clamp(value.get<double>(), -highest, highest)) : 0;
}

std::string text(const Json& value)
{
    return value.is_string() ? value.get<std::string>() : "";
}

std::vector<int> numbers(const Json& value)
{
    std::vector<int> result;
    if (value.is_array())
    {
        std::ranges::transform(value, std::back_inserter(result), number);
    }
    return result;
}

} // namespace notation
