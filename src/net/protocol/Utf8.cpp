/*
 * Turns any bytes into valid UTF-8 in one pass. validLength judges the character at the front;
 * repairUtf8 copies it if it is whole, or else replaces a single byte and tries again at the next.
 * Pure ASCII skips the pass and is copied directly.
 */
#include "net/protocol/Utf8.h"

#include <algorithm>
#include <cstddef>

namespace
{

/// The length of the character that the text begins with, or 0 if that is broken.
std::size_t validLength(std::string_view text)
{
    // Reading past the end gives 0, which is no continuation byte, so a character cut short counts
    // as broken.
    const auto byte = [text](std::size_t index)
    { return index < text.size() ? static_cast<unsigned char>(text[index]) : 0U; };
    const auto isBetween = [byte](std::size_t index, unsigned low, unsigned high)
    { return byte(index) >= low && byte(index) <= high; };
    const auto continues = [isBetween](std::size_t index) { return isBetween(index, 0x80, 0xBF); };

    const unsigned first = byte(0);
    if (first < 0x80)
    {
        return 1;
    }
    // C0 and C1 are left out, since they could only begin overlong forms of ASCII.
    if (first >= 0xC2 && first <= 0xDF)
    {
        return continues(1) ? 2 : 0;
    }
    if (first >= 0xE0 && first <= 0xEF)
    {
        // No overlong forms and no halves of surrogate pairs.
        const bool isSecondRight = isBetween(1, first == 0xE0 ? 0xA0 : 0x80, first == 0xED ? 0x9F : 0xBF);
        return isSecondRight && continues(2) ? 3 : 0;
    }
    if (first >= 0xF0 && first <= 0xF4)
    {
        // After F0 a lower second byte would be overlong; after F4 a higher one would exceed
        // U+10FFFF.
        const bool isSecondRight = isBetween(1, first == 0xF0 ? 0x90 : 0x80, first == 0xF4 ? 0x8F : 0xBF);
        return isSecondRight && continues(2) && continues(3) ? 4 : 0;
    }
    return 0;
}

} // namespace

std::string repairUtf8(std::string_view text)
{
    const auto isAscii = [](char character) { return static_cast<unsigned char>(character) < 0x80; };
    if (std::ranges::all_of(text, isAscii))
    {
        return std::string(text);
    }

    static constexpr std::string_view replacement = "\xEF\xBF\xBD";
    std::string result;
    result.reserve(text.size());
    while (!text.empty())
    {
        const std::size_t length = validLength(text);
        result += length > 0 ? text.substr(0, length) : replacement;
        // At least one byte goes, or a broken one would loop forever. E2 82 41 becomes two
        // replacements and "A".
        text.remove_prefix(std::max<std::size_t>(length, 1));
    }
    return result;
}
