/*
 * Picks out the part of typed text that an entry accepts. The constructor splits the allowed
 * characters into a list; fittingPart() filters single characters by it and then adds whole
 * letters while the limit has room.
 */
#include "engine/platform/TypingRules.h"

#include "engine/text/Utf8.h"

namespace engine
{

namespace
{
std::vector<std::string> splitCharacters(std::string_view text)
{
    std::vector<std::string> characters;
    for (std::size_t position = 0; position < text.size();)
    {
        const std::size_t begin = position;
        nextCharacter(text, position);
        characters.emplace_back(text.substr(begin, position - begin));
    }
    return characters;
}

/// In the 16-bit units that limits count.
int unitsOf(std::string_view text)
{
    int units = 0;
    for (std::size_t position = 0; position < text.size();)
    {
        // Characters above 0xFFFF take two units in UTF-16.
        units += nextCharacter(text, position) > 0xFFFF ? 2 : 1;
    }
    return units;
}
} // namespace

TypingRules::TypingRules(const TextEntrySettings& settings)
    : forbidsListed(settings.allowed.starts_with('^')), limit(settings.maxCharacters),
      keepsLines(settings.severalLines)
{
    // "^0-9" leaves "0", "-" and "9" as the forbidden list.
    listed = splitCharacters(std::string_view(settings.allowed).substr(forbidsListed ? 1 : 0));
}

std::string TypingRules::fittingPart(std::string_view typed, std::string_view present) const
{
    std::string allowed;
    for (const std::string& character : splitCharacters(typed))
    {
        allowed += isAllowed(character) ? character : "";
    }
    if (limit <= 0)
    {
        return allowed;
    }
    std::string fitting;
    int room = limit - unitsOf(present);
    for (const std::string& letter : splitLetters(allowed))
    {
        // A letter goes in whole or not at all: with room for 1, an emoji of 2 units ends the
        // loop.
        room -= unitsOf(letter);
        if (room < 0)
        {
            break; // The rest would no longer follow what stands before it.
        }
        fitting += letter;
    }
    return fitting;
}

bool TypingRules::isAllowed(const std::string& character) const
{
    // Line breaks depend on keepsLines alone, whatever the list says.
    if (character == "\n")
    {
        return keepsLines;
    }
    // Without the cast, bytes from 0x80 on could be negative and pass for control characters.
    const bool isControl = static_cast<unsigned char>(character[0]) < ' ' || character == "\x7F";
    return !isControl && (listed.empty() || isListed(character) != forbidsListed);
}

bool TypingRules::isListed(const std::string& character) const
{
    for (std::size_t index = 0; index < listed.size(); ++index)
    {
        // A hyphen is itself when it stands first or last, as in "a-".
        const bool isRange = index + 2 < listed.size() && listed[index + 1] == "-";
        const std::string& last = listed[isRange ? index + 2 : index];
        if (character >= listed[index] && character <= last) // UTF-8 sorts like the characters themselves.
        {
            return true;
        }
        // Skips the hyphen and the range's end; otherwise "a-z" would allow the hyphen too.
        index += isRange ? 2 : 0;
    }
    return false;
}

} // namespace engine
