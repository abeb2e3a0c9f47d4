#include "engine/platform/Log.h"

#include <array>
#include <charconv>
#include <iostream>
#include <utility>

namespace engine::log
{

namespace
{
int errors = 0;
std::function<void(std::string_view)> errorListener;

std::string_view prefix(Level level)
{
    switch (level)
    {
    case Level::trace:
        return "";
    case Level::warning:
        return "warning: ";
    case Level::error:
        return "error: ";
    }
    return "";
}
} // namespace

void write(Level level, std::string_view text)
{
    std::clog << prefix(level) << text << '\n';
    if (level == Level::error)
    {
        ++errors;
        if (errorListener)
        {
            errorListener(text);
        }
    }
}

int errorCount()
{
    return errors;
}

void hearErrors(std::function<void(std::string_view)> listener)
{
    errorListener = std::move(listener);
}

std::string decimal(double value)
{
    std::array<char, 400> digits;
    const auto end = std::to_chars(digits.begin(), digits.end(), value, std::chars_format::fixed).ptr;
    return {digits.begin(), end};
}

std::string join(std::string_view pattern, std::initializer_list<std::string> values)
{
    std::string result;
    const std::string* value = values.begin();
    for (std::size_t position = 0; position < pattern.size(); ++position)
    {
        if (pattern.substr(position, 2) == "{}" && value != values.end())
        {
            result += *value++;
            ++position;
        }
        else
        {
            result += pattern[position];
        }
    }
    return result;
}

} // namespace engine::log
