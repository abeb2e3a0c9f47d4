/*
 * Puts a comma before each group of three digits, counted from the right and leaving the sign
 * alone: -1234567 gives "-1,234,567", -123 stays "-123".
 */
#pragma once

#include <cstdint>
#include <string>

/// "1,000,000", for numbers in columns.
inline std::string withCommas(std::int64_t value)
{
    std::string text = std::to_string(value);
    const std::size_t sign = value < 0 ? 1 : 0;
    for (std::size_t place = text.size(); place > sign + 3;)
    {
        place -= 3;
        text.insert(place, ",");
    }
    return text;
}
