/*
 * Cuts UTF-8 text into what a reader takes for single letters, and sorts characters by the
 * category, direction and case that utf8proc's Unicode tables give them. Each walk through a text
 * goes by nextCharacter, which moves the position on, so those loops have no step of their own.
 * Nothing is kept between calls.
 */
#include "engine/text/Letters.h"

#include "engine/text/Utf8.h"

#include <utf8proc.h>

#include <algorithm>
#include <array>

namespace
{

utf8proc_category_t categoryOf(char32_t character)
{
    return utf8proc_category(static_cast<utf8proc_int32_t>(character));
}

// Maps one character to one, but not byte for byte: U+023A takes two bytes and its small letter
// U+2C65 three, so offsets into the text don't hold in the result.
std::string mapEach(std::string_view text, utf8proc_int32_t (*map)(utf8proc_int32_t))
{
    std::string mapped;
    for (std::size_t position = 0; position < text.size();)
    {
        constexpr std::size_t longest = 4; // Bytes of a character.
        std::array<utf8proc_uint8_t, longest> bytes{};
        const auto character = static_cast<utf8proc_int32_t>(engine::nextCharacter(text, position));
        const auto length = static_cast<std::size_t>(utf8proc_encode_char(map(character), bytes.data()));
        mapped.append(bytes.begin(), bytes.begin() + length);
    }
    return mapped;
}

} // namespace

namespace engine
{

Letters splitLetters(std::string_view text)
{
    Letters letters;
    char32_t last = 0;
    utf8proc_int32_t state = 0;
    for (std::size_t position = 0; position < text.size();)
    {
        const std::size_t begin = position;
        const char32_t next = nextCharacter(text, position);
        // The state carries what two neighbours alone can't tell: four regional indicators in a
        // row make two flags, not one letter.
        const bool isNew = utf8proc_grapheme_break_stateful(static_cast<utf8proc_int32_t>(last),
                                                            static_cast<utf8proc_int32_t>(next), &state);
        if (isNew || letters.empty())
        {
            letters.emplace_back();
        }
        letters.back() += text.substr(begin, position - begin);
        last = next;
    }
    return letters;
}

// `to` isn't included and must not exceed the number of letters; with `from` at or behind it the
// result is empty.
std::string joinLetters(const Letters& letters, std::size_t from, std::size_t to)
{
    std::string text;
    for (std::size_t index = from; index < to; ++index)
    {
        text += letters[index];
    }
    return text;
}

bool isPartOfWord(const std::string& letter)
{
    std::size_t position = 0;
    return isPartOfWord(nextCharacter(letter, position));
}

bool isPartOfWord(char32_t character)
{
    const utf8proc_category_t category = categoryOf(character);
    // Counts on the order of utf8proc's categories: letters, then marks, then numbers. An accent
    // alone is thus part of a word too.
    return category >= UTF8PROC_CATEGORY_LU && category <= UTF8PROC_CATEGORY_NO;
}

bool isOpening(char32_t character)
{
    const utf8proc_category_t category = categoryOf(character);
    return category == UTF8PROC_CATEGORY_PS || category == UTF8PROC_CATEGORY_PI;
}

bool isClosing(char32_t character)
{
    const utf8proc_category_t category = categoryOf(character);
    // The range spans all punctuation, dashes and underscores included, so the opening kinds must
    // be taken out.
    return category >= UTF8PROC_CATEGORY_PC && category <= UTF8PROC_CATEGORY_PO && !isOpening(character);
}

// Line breaks and tabs are controls as well, so a text that holds one is reported.
bool hasControls(std::string_view text)
{
    constexpr std::array<char32_t, 2> joiners{0x200C, 0x200D}; // Some scripts need them, and emoji.
    for (std::size_t position = 0; position < text.size();)
    {
        const char32_t character = nextCharacter(text, position);
        switch (categoryOf(character))
        {
        case UTF8PROC_CATEGORY_CC:
        case UTF8PROC_CATEGORY_CF:
        case UTF8PROC_CATEGORY_ZL:
        case UTF8PROC_CATEGORY_ZP:
            if (std::ranges::count(joiners, character) == 0)
            {
                return true;
            }
            break;
        default:
            break;
        }
    }
    return false;
}

bool isMark(char32_t character)
{
    const utf8proc_category_t category = categoryOf(character);
    // Spacing marks (MC) don't count here, though isPartOfWord takes them in.
    return category == UTF8PROC_CATEGORY_MN || category == UTF8PROC_CATEGORY_ME;
}

std::string toLowerCase(std::string_view text)
{
    return mapEach(text, utf8proc_tolower);
}

std::string toUpperCase(std::string_view text)
{
    return mapEach(text, utf8proc_toupper);
}

bool isReadFromTheRight(const std::string& text)
{
    for (std::size_t position = 0; position < text.size();)
    {
        const auto character = static_cast<utf8proc_int32_t>(nextCharacter(text, position));
        // Digits, blanks and punctuation decide nothing: with a number before a Hebrew word, the
        // word does.
        switch (utf8proc_get_property(character)->bidi_class)
        {
        case UTF8PROC_BIDI_CLASS_L:
            return false;
        case UTF8PROC_BIDI_CLASS_R:
        case UTF8PROC_BIDI_CLASS_AL:
            return true;
        default:
            break;
        }
    }
    return false;
}

} // namespace engine
