/*
 * Works out where each letter of a laid-out text stands, and turns gaps between letters into
 * positions and back. The constructor does the work: `readGlyphs` notes the letters that have
 * glyphs, then `fillLine` completes each line; the other public methods only read the result. Gap
 * n lies before letter n, and one extra place stands for the end of the text. `before` and `after`
 * follow the reading direction, so `before` is the right side in right-to-left text.
 */
#include "engine/text/LetterPlaces.h"

#include <algorithm>
#include <cmath>

namespace engine
{

namespace
{
bool isBlank(const std::string& letter)
{
    // Unsigned, since the bytes of letters beyond ASCII could be negative as `char` and pass for
    // blanks. The letter must not be empty.
    return static_cast<unsigned char>(letter.front()) <= ' ';
}
} // namespace

LetterPlaces::LetterPlaces(const TextLayout& layout, const Letters& letters)
    : places(letters.size() + 1), lineHeight(layout.lineHeight)
{
    // Where each letter starts in bytes, and the end: letters of one and two bytes give 0, 1, 3.
    std::vector<std::size_t> offsets{0};
    for (const std::string& letter : letters)
    {
        offsets.push_back(offsets.back() + letter.size());
    }
    readGlyphs(layout, offsets);

    const auto firstOf = [&offsets](const TextLayout::Line& line) {
        return static_cast<std::size_t>(std::ranges::lower_bound(offsets, line.textOffset) - offsets.begin());
    };
    for (std::size_t index = 0; index < layout.lines.size(); ++index)
    {
        const TextLayout::Line& line = layout.lines[index];
        const bool isLast = index + 1 == layout.lines.size();
        const std::size_t first = firstOf(line);
        const std::size_t next = isLast ? places.size() : firstOf(layout.lines[index + 1]);
        // Behind the blank or line break at its end the next line begins.
        const bool endsBefore = isLast || (next > first && isBlank(letters[next - 1]));
        // `last` is the last gap of the line. "ab cd" broken behind the blank gives 0 to 2, and
        // gap 3 starts the next line. "abcd" broken behind "b" also gives 0 to 2, but here gap 2
        // is the start of the next line as well.
        lines.push_back({first, next - (endsBefore ? 1 : 0), line.top});
        fillLine(index, next, line.left);
    }
    if (lines.empty()) // There is no text, or no font.
    {
        lines.push_back({0, letters.size(), 0});
    }
}

/// Notes what has a picture of its own.
void LetterPlaces::readGlyphs(const TextLayout& layout, const std::vector<std::size_t>& offsets)
{
    for (const TextLayout::Line& line : layout.lines)
    {
        float pen = line.left;
        for (std::size_t index = line.firstGlyph; index < line.firstGlyph + line.glyphCount; ++index)
        {
            const TextLayout::Glyph& glyph = layout.glyphs[index];
            // Finds the letter that contains the byte: with offsets 0, 1, 3 a glyph at byte 2
            // belongs to letter 1.
            const auto next = std::ranges::upper_bound(offsets, glyph.textOffset);
            Place& place = places[static_cast<std::size_t>(next - offsets.begin()) - 1];
            // Several glyphs may make up one letter, whose place then grows to hold them all.
            const float left = place.isKnown ? std::min(place.left(), pen) : pen;
            pen += glyph.advance;
            const float right = place.isKnown ? std::max(place.right(), pen) : pen;
            place = {glyph.isFromRight ? right : left, glyph.isFromRight ? left : right, true};
        }
    }
}

void LetterPlaces::fillLine(std::size_t index, std::size_t end, float left)
{
    const Line& line = lines[index];
    // Stops at `line.last`, so that a line break or the end of the text takes no share of the
    // letter before it.
    for (std::size_t first = line.first; first < line.last;)
    {
        first = shareLigature(first, line.last);
    }
    for (std::size_t letter = line.first; letter < end; ++letter)
    {
        Place& place = places[letter];
        place.line = index;
        if (!place.isKnown) // The line break, or the end of the text.
        {
            // Gets no width, right behind the letter before it, or at the line's left if it comes
            // first.
            place.before = place.after = letter > line.first ? places[letter - 1].after : left;
        }
    }
}

/// Letters without a picture of their own are part of the one before them, as in "fi". Returns the next one.
std::size_t LetterPlaces::shareLigature(std::size_t first, std::size_t end)
{
    std::size_t next = first + 1;
    while (next < end && !places[next].isKnown)
    {
        ++next;
    }
    const Place whole = places[first];
    // A ligature of two letters from 10 to 22 is split at 16. From right to left the share is
    // negative, and the steps go left.
    const float share = (whole.after - whole.before) / static_cast<float>(next - first);
    for (std::size_t index = first; index < next; ++index)
    {
        const float before = whole.before + share * static_cast<float>(index - first);
        places[index] = {before, before + share, true};
    }
    return next;
}

Rect LetterPlaces::gap(std::size_t index) const
{
    const Place& place = places[index];
    return {place.before, lines[place.line].top, 0, lineHeight};
}

std::size_t LetterPlaces::nearestGap(Point point) const
{
    const auto next = std::ranges::find_if(lines, [point](const Line& line) { return line.top > point.y; });
    // Takes the last line that begins at or above the point. A point above all lines gets the
    // first, which exists even without text.
    return nearestOnLine(static_cast<std::size_t>(std::max<std::ptrdiff_t>(next - lines.begin(), 1)) - 1,
                         point.x);
}

std::size_t LetterPlaces::above(std::size_t index, float x) const
{
    const std::size_t line = places[index].line;
    // From the first line, up leads to the start of the text; `below` leads from the last line to
    // its end.
    return line == 0 ? 0 : nearestOnLine(line - 1, x);
}

std::size_t LetterPlaces::below(std::size_t index, float x) const
{
    const std::size_t line = places[index].line;
    return line + 1 == lines.size() ? places.size() - 1 : nearestOnLine(line + 1, x);
}

std::size_t LetterPlaces::nearestOnLine(std::size_t line, float x) const
{
    const auto distance = [this, line, x](std::size_t index)
    {
        // When a word is broken, the gap at the line's end is stored with the next line. On this
        // line it lies behind the letter before it.
        const bool isBehindLine = places[index].line != line;
        return std::abs((isBehindLine ? places[index - 1].after : places[index].before) - x);
    };
    std::size_t nearest = lines[line].first;
    for (std::size_t index = nearest; index <= lines[line].last; ++index)
    {
        // If two gaps are equally near, the earlier one stays.
        nearest = distance(index) < distance(nearest) ? index : nearest;
    }
    return nearest;
}

std::vector<Rect> LetterPlaces::area(std::size_t from, std::size_t to) const
{
    std::vector<Rect> areas;
    for (std::size_t index = from; index < to; ++index)
    {
        const Place& place = places[index];
        const Rect letter{place.left(), lines[place.line].top, place.right() - place.left(), lineHeight};
        // Compares both sides, as right-to-left letters join on the left. A tolerance of 1 bridges
        // small differences; a different top starts a new rectangle.
        const bool continues = !areas.empty() && areas.back().y == letter.y &&
                               letter.x <= areas.back().right() + 1 && letter.right() >= areas.back().x - 1;
        if (continues)
        {
            areas.back() = areas.back().unionWith(letter);
        }
        else
        {
            areas.push_back(letter);
        }
    }
    return areas;
}

} // namespace engine
