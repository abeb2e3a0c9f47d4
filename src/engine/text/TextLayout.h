#pragma once

#include "engine/display/TextField.h"
#include "engine/text/Font.h"

#include <vector>

namespace engine
{

/// Where each letter of a text stands, in points. The lines begin at the left edge until somebody aligns
/// them.
struct TextLayout
{
    struct Glyph
    {
        const Font* font;
        unsigned int index;
        std::size_t run; ///< Which of the runs it belongs to.
        Point pen;       ///< From the beginning of the base line.
        float advance;
        std::size_t textOffset;   ///< The byte that it stands for, in the text of all runs.
        bool isFromRight = false; ///< Read from right to left.
    };

    struct Line
    {
        std::size_t firstGlyph;
        std::size_t glyphCount;
        float width;            ///< Without blanks at its end.
        std::size_t textOffset; ///< The byte that it begins with, in the text of all runs.
        float left = 0;
        float top = 0;
    };

    std::vector<Glyph> glyphs;
    std::vector<Line> lines;
    float size = 0; ///< Of the letters, in points.
    float width = 0;
    float height = 0;
    float lineHeight = 0;
    float ascent = 0;       ///< From the top of a line down to its base line.
    bool cutsWords = false; ///< A word was longer than the line.
};

/// `wrapWidth` 0: lines end only where the text says so.
TextLayout layOutText(const std::vector<TextRun>& runs, const TextStyle& style, float wrapWidth);

} // namespace engine
