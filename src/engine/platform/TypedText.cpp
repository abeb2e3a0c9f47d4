#include "engine/platform/TypedText.h"

#include <algorithm>

namespace engine
{

namespace
{
bool continuesCharacter(char byte)
{
    return (static_cast<unsigned char>(byte) & 0xC0) == 0x80;
}

/// How long a character is in the 16-bit units that limits count.
int unitsOf(const std::string& character)
{
    return character.size() == 4 ? 2 : 1;
}
} // namespace

TypedText::TypedText(const TextEntrySettings& settings)
    : characters(split(settings.text)), caret(characters.size()), content(settings.text),
      forbidsListed(settings.allowed.starts_with('^')), limit(settings.maxCharacters),
      isMasked(settings.masked), keepsLines(settings.severalLines)
{
    listed = split(std::string_view(settings.allowed).substr(forbidsListed ? 1 : 0));
}

TypedText::Characters TypedText::split(std::string_view text)
{
    Characters result;
    for (const char byte : text)
    {
        if (continuesCharacter(byte) && !result.empty())
        {
            result.back() += byte;
        }
        else
        {
            result.emplace_back(1, byte);
        }
    }
    return result;
}

void TypedText::insert(std::string_view typed)
{
    int units = 0;
    for (const std::string& character : characters)
    {
        units += unitsOf(character);
    }
    for (const std::string& character : split(typed))
    {
        const bool hasRoom = limit <= 0 || units + unitsOf(character) <= limit;
        if (hasRoom && isAllowed(character))
        {
            characters.insert(characters.begin() + static_cast<std::ptrdiff_t>(caret++), character);
            units += unitsOf(character);
        }
    }
    update();
}

bool TypedText::isAllowed(const std::string& character) const
{
    if (character == "\n")
    {
        return keepsLines;
    }
    const bool isControl = static_cast<unsigned char>(character[0]) < ' ' || character == "\x7F";
    return !isControl && (listed.empty() || isListed(character) != forbidsListed);
}

bool TypedText::isListed(const std::string& character) const
{
    for (std::size_t index = 0; index < listed.size(); ++index)
    {
        const bool isRange = index + 2 < listed.size() && listed[index + 1] == "-";
        const std::string& last = listed[isRange ? index + 2 : index];
        if (character >= listed[index] && character <= last) // UTF-8 sorts like the characters themselves.
        {
            return true;
        }
        index += isRange ? 2 : 0;
    }
    return false;
}

void TypedText::press(EditKey key)
{
    const auto place = characters.begin() + static_cast<std::ptrdiff_t>(caret);
    switch (key)
    {
    case EditKey::eraseBefore:
        if (caret > 0)
        {
            characters.erase(place - 1);
            --caret;
        }
        break;
    case EditKey::eraseAfter:
        if (caret < characters.size())
        {
            characters.erase(place);
        }
        break;
    case EditKey::left:
        caret -= caret > 0 ? 1 : 0;
        break;
    case EditKey::right:
        caret += caret < characters.size() ? 1 : 0;
        break;
    case EditKey::toStart:
        caret = 0;
        break;
    case EditKey::toEnd:
        caret = characters.size();
        break;
    case EditKey::enter:
        insert("\n");
        break;
    }
    update();
}

std::string TypedText::shown(std::size_t from, std::size_t to) const
{
    std::string result;
    for (std::size_t index = from; index < to; ++index)
    {
        result += isMasked ? "•" : characters[index];
    }
    return result;
}

void TypedText::update()
{
    content.clear();
    for (const std::string& character : characters)
    {
        content += character;
    }
}

} // namespace engine
