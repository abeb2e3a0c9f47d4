/*
 * Finds out how deeply each character is nested in text of the other direction, with FriBidi, and
 * puts the characters of a line in order from left to right. The levels need the whole paragraph,
 * the order only one line, so the layout breaks the lines in between.
 */
#include "engine/text/ReadingOrder.h"

#include <fribidi.h>

#include <algorithm>
#include <numeric>

namespace engine
{

namespace
{
/// Hebrew, Arabic and their neighbours, marks of direction included.
bool mayRunRightToLeft(char32_t character)
{
    // Too wide on purpose is harmless: a left-to-right character in these ranges only costs the
    // way through FriBidi.
    return (character >= 0x0590 && character <= 0x08FF) || (character >= 0x200E && character <= 0x202E) ||
           (character >= 0xFB1D && character <= 0xFEFC) || (character >= 0x10800 && character <= 0x1EFFF);
}
} // namespace

std::vector<ReadingLevel> readingLevels(const std::u32string& paragraph)
{
    std::vector<ReadingLevel> levels(paragraph.size());
    if (std::ranges::none_of(paragraph, mayRunRightToLeft))
    {
        return levels;
    }
    const std::vector<FriBidiChar> characters(paragraph.begin(), paragraph.end());
    const auto count = static_cast<FriBidiStrIndex>(characters.size());
    std::vector<FriBidiCharType> types(characters.size());
    std::vector<FriBidiBracketType> brackets(characters.size());
    fribidi_get_bidi_types(characters.data(), count, types.data());
    // Needs the types from the call before.
    fribidi_get_bracket_types(characters.data(), count, types.data(), brackets.data());
    FriBidiParType direction = FRIBIDI_PAR_ON; // That of the first letter.
    // Zero means failure; the paragraph then runs from left to right throughout.
    if (fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), count, &direction,
                                            levels.data()) == 0)
    {
        std::ranges::fill(levels, ReadingLevel{0});
    }
    return levels;
}

// Levels 0 1 2 2 1 give 0 1 3 2 4 after level 2 and 0 4 2 3 1 after level 1: the innermost pair
// reads forwards again. An empty line gives an empty order.
std::vector<std::size_t> visualOrder(const std::vector<ReadingLevel>& line)
{
    std::vector<std::size_t> order(line.size());
    std::iota(order.begin(), order.end(), std::size_t{0});
    const auto deepest = std::ranges::max_element(line);
    for (int level = deepest == line.end() ? 0 : *deepest; level > 0; --level)
    {
        // Everything at this level or deeper is turned round, so the deepest parts are turned most often.
        const auto isDeep = [&line, level](std::size_t index) { return line[index] >= level; };
        for (auto begin = std::ranges::find_if(order, isDeep); begin != order.end();)
        {
            const auto end = std::find_if_not(begin, order.end(), isDeep);
            std::reverse(begin, end);
            begin = std::find_if(end, order.end(), isDeep);
        }
    }
    return order;
}

} // namespace engine
