#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace engine
{

/// How deeply a character is nested in text of the other direction; the odd levels run from right to left.
using ReadingLevel = std::int8_t;

inline bool isRightToLeft(ReadingLevel level)
{
    return level % 2 != 0;
}

/// The level of every character of a paragraph.
std::vector<ReadingLevel> readingLevels(const std::u32string& paragraph);

/// In which order the characters of a line, or whatever has their levels, stand from left to right.
std::vector<std::size_t> visualOrder(const std::vector<ReadingLevel>& line);

} // namespace engine
