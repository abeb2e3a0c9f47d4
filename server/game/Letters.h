#pragma once

#include <algorithm>
#include <string_view>

namespace practice
{

/// As players count them, in whichever script they write.
inline int countLetters(std::string_view text)
{
    const auto beginsLetter = [](unsigned char byte) { return (byte & 0xC0) != 0x80; };
    return static_cast<int>(std::ranges::count_if(text, beginsLetter));
}

} // namespace practice
