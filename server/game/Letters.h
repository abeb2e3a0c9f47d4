#pragma once

#include "engine/text/Letters.h"

#include <algorithm>
#include <string>
#include <string_view>

namespace practice
{

// As players count them, in whichever script they write.

inline bool beginsLetter(unsigned char byte)
{
    return (byte & 0xC0) != 0x80;
}

inline int countLetters(std::string_view text)
{
    return static_cast<int>(std::ranges::count_if(text, beginsLetter));
}

/// Not empty, without line breaks, and with so many letters at most.
inline bool isName(std::string_view text, int longest)
{
    return !text.empty() && countLetters(text) <= longest && !engine::hasControls(text);
}

/// As much as a letter holds. The game's own entries take less.
inline constexpr int longestLetter = 10000;

inline std::string firstLetters(std::string_view text, int count)
{
    const auto isTooMany = [&count](unsigned char byte) { return beginsLetter(byte) && count-- == 0; };
    return {text.begin(), std::ranges::find_if(text, isTooMany)};
}

} // namespace practice
