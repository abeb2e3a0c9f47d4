#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine
{

/// What a reader takes for single letters: an accent stays with its own, an emoji of several characters is
/// one.
using Letters = std::vector<std::string>;

Letters splitLetters(std::string_view text);
std::string joinLetters(const Letters& letters, std::size_t from, std::size_t to);

/// Letters and digits; neither blanks nor punctuation nor pictures.
bool isPartOfWord(const std::string& letter);
bool isPartOfWord(char32_t character);

/// Brackets and quotes that belong to what follows.
bool isOpening(char32_t character);

/// Punctuation that belongs to what stands before it.
bool isClosing(char32_t character);

/// Control and direction characters: nobody sees them, but they can turn what stands around them.
bool hasControls(std::string_view text);

/// Accents and vowels that stand above, below or around the letter before them.
bool isMark(char32_t character);

/// Any alphabet that knows small and capital letters.
std::string toLowerCase(std::string_view text);
std::string toUpperCase(std::string_view text);

/// As the first character decides that has a direction.
bool isReadFromTheRight(const std::string& text);

} // namespace engine
