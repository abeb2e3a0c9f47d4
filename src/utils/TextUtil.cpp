/*
 * Measures, cuts and cleans UTF-8 texts by whole characters, so that no letter is torn apart.
 * Lengths are counted in 16-bit units, as unitsOf gives them. The markup functions build on each
 * other: withoutMarkup lets withNewLines turn the breaks into lines before it erases the other
 * tags.
 */
#include "utils/TextUtil.h"

#include "engine/text/Letters.h"
#include "engine/text/Utf8.h"

namespace
{

std::size_t unitsOf(char32_t character)
{
    return character > 0xFFFF ? 2 : 1;
}

} // namespace

std::size_t lengthInUnits(std::string_view text)
{
    std::size_t units = 0;
    for (std::size_t position = 0; position < text.size();)
    {
        // nextCharacter moves the position on, which is why the loop has no step of its own.
        units += unitsOf(engine::nextCharacter(text, position));
    }
    return units;
}

std::string capitalized(const std::string& text)
{
    std::size_t rest = 0;
    if (!text.empty())
    {
        // Leaves rest behind the first character, which may take several bytes.
        engine::nextCharacter(text, rest);
    }
    return engine::toUpperCase(text.substr(0, rest)) + text.substr(rest);
}

std::string withNewLines(std::string_view text)
{
    std::string result(text);
    for (const std::string_view tag : {"<br>", "<br/>"})
    {
        for (std::size_t found = result.find(tag); found != std::string::npos;
             found = result.find(tag, found))
        {
            result.replace(found, tag.size(), "\n");
        }
    }
    return result;
}

std::string withoutMarkup(std::string_view text)
{
    // Has to come first, or the loop below would erase the breaks too.
    std::string result = withNewLines(text);
    for (std::size_t start = result.find('<'); start != std::string::npos; start = result.find('<', start))
    {
        const std::size_t end = result.find('>', start);
        // A '<' that is never closed takes the rest of the text with it: "a<b" gives "a", while
        // "a<i>b" gives "ab".
        result.erase(start, end == std::string::npos ? end : end + 1 - start);
    }
    return result;
}

std::vector<std::string> cutIntoPieces(std::string_view text, std::size_t length)
{
    std::vector<std::string> pieces{""};
    std::size_t units = 0;
    for (std::size_t position = 0; position < text.size();)
    {
        const std::size_t start = position;
        const std::size_t size = unitsOf(engine::nextCharacter(text, position));
        // The character that would exceed the length opens the next piece.
        if (units + size > length)
        {
            pieces.emplace_back();
            units = 0;
        }
        pieces.back() += text.substr(start, position - start);
        units += size;
    }
    return pieces;
}

std::string regularName(const std::string& name)
{
    static const std::string dottedCapital = "İ"; // Its small letter would be that of another one.
    std::string regular;
    bool isFirst = true;
    for (const std::string& letter : engine::splitLetters(name))
    {
        const bool isDotted = letter == dottedCapital || letter == "@"; // An old way to write it.
        // The dotted capital is chosen before any change of case and stays a capital anywhere in
        // the name.
        regular += isDotted  ? dottedCapital
                   : isFirst ? engine::toUpperCase(engine::toLowerCase(letter))
                             : engine::toLowerCase(letter);
        // A new word begins after each underscore: "john_SMITH" gives "John_Smith".
        isFirst = letter == "_";
    }
    return regular;
}
