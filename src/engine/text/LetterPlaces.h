#pragma once

#include "engine/text/Letters.h"
#include "engine/text/TextLayout.h"

#include <algorithm>
#include <vector>

namespace engine
{

/// Where the letters of a text stand, for its caret, its selection and the finger on it. A gap is the place
/// before the letter of that index, or behind the last one.
class LetterPlaces
{
public:
    LetterPlaces() = default;

    LetterPlaces(const TextLayout& layout, const Letters& letters);

    /// Without a width.
    Rect gap(std::size_t index) const;
    std::size_t nearestGap(Point point) const;

    /// The gap at `x` on the line above or below; at the first and last line the start or end of the text.
    std::size_t above(std::size_t index, float x) const;
    std::size_t below(std::size_t index, float x) const;

    // The first and the last gap on the line of a gap.
    std::size_t lineStart(std::size_t index) const { return lines[places[index].line].first; }
    std::size_t lineEnd(std::size_t index) const { return lines[places[index].line].last; }

    /// What the letters from one gap to another cover.
    std::vector<Rect> area(std::size_t from, std::size_t to) const;

private:
    struct Place
    {
        float before = 0; ///< Where a reader comes to the letter; that is its right edge in some scripts.
        float after = 0;
        bool isKnown = false;
        std::size_t line = 0;

        float left() const { return std::min(before, after); }
        float right() const { return std::max(before, after); }
    };

    struct Line
    {
        std::size_t first;
        std::size_t last;
        float top;
    };

    std::size_t nearestOnLine(std::size_t line, float x) const;
    void readGlyphs(const TextLayout& layout, const std::vector<std::size_t>& offsets);
    void fillLine(std::size_t index, std::size_t end, float left);
    std::size_t shareLigature(std::size_t first, std::size_t end);

    std::vector<Place> places; ///< One for each letter, and one for the end.
    std::vector<Line> lines;
    float lineHeight = 0;
};

} // namespace engine
