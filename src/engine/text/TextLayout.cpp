#include "engine/text/TextLayout.h"

#include "engine/text/Utf8.h"

#include <algorithm>

namespace engine
{

namespace
{
/// A letter with what the line breaker must know of it.
struct Piece
{
    TextLayout::Glyph glyph;
    Point offset;
    bool isBlank = false;
    bool endsLine = false;
    bool mayBreakAfter = false;
};

/// Scripts that are written without blanks may break anywhere.
bool isWrittenWithoutBlanks(char32_t character)
{
    return (character >= 0x2E80 && character <= 0x9FFF) || (character >= 0xAC00 && character <= 0xD7FF) ||
           (character >= 0xF900 && character <= 0xFAFF) || (character >= 0xFF00 && character <= 0xFFEF) ||
           (character >= 0x20000 && character <= 0x3FFFF) || (character >= 0x0E00 && character <= 0x0E7F);
}

class Shaper
{
public:
    Shaper(const Font& preferredFont, float fontSize) : preferred(preferredFont), size(fontSize) {}

    std::vector<Piece> pieces;

    void add(const std::string& text, std::size_t run)
    {
        std::size_t begin = 0;
        const Font* font = &preferred;
        for (std::size_t position = 0; position < text.size();)
        {
            const std::size_t start = position;
            const char32_t character = nextCharacter(text, position);
            if (character == '\n')
            {
                shape(text, begin, start, *font, run);
                pieces.push_back({.glyph = {&preferred, 0, run, {}, 0}, .isBlank = true, .endsLine = true});
                begin = position;
                continue;
            }
            const Font* const next = FontLibrary::ins().forCharacter(preferred, character);
            if (next != font)
            {
                shape(text, begin, start, *font, run);
                begin = start;
                font = next;
            }
        }
        shape(text, begin, text.size(), *font, run);
    }

private:
    void shape(const std::string& text, std::size_t begin, std::size_t end, const Font& font, std::size_t run)
    {
        if (begin >= end)
        {
            return;
        }
        for (const ShapedGlyph& glyph : font.shape(text, begin, end))
        {
            std::size_t position = glyph.textOffset;
            const char32_t character = nextCharacter(text, position);
            const bool isBlank =
                character == ' ' || character == '\t' || character == '\r' || character == 0x3000;
            const bool isInvisible = character == '\r';
            pieces.push_back(
                {.glyph = {&font, glyph.index, run, {}, isInvisible ? 0 : glyph.advance * size},
                 .offset = {glyph.offset.x * size, -glyph.offset.y * size},
                 .isBlank = isBlank,
                 .mayBreakAfter = isBlank || character == '-' || isWrittenWithoutBlanks(character)});
        }
    }

    const Font& preferred;
    float size;
};

/// How many of the pieces from `first` on belong to the next line.
std::size_t lineLength(const std::vector<Piece>& pieces, std::size_t first, float wrapWidth)
{
    float width = 0;
    std::size_t lastBreak = 0;
    for (std::size_t index = first; index < pieces.size(); ++index)
    {
        const Piece& piece = pieces[index];
        if (piece.endsLine)
        {
            return index - first + 1;
        }
        width += piece.glyph.advance;
        if (wrapWidth > 0 && width > wrapWidth && !piece.isBlank && index > first)
        {
            return lastBreak > 0 ? lastBreak : index - first; // A word longer than the line is cut.
        }
        if (piece.mayBreakAfter)
        {
            lastBreak = index - first + 1;
        }
    }
    return pieces.size() - first;
}

void addLine(TextLayout& layout, const std::vector<Piece>& pieces, std::size_t first, std::size_t count,
             float top, float ascent)
{
    TextLayout::Line line{layout.glyphs.size(), 0, 0, top, top + ascent};
    float pen = 0;
    for (std::size_t index = first; index < first + count; ++index)
    {
        const Piece& piece = pieces[index];
        if (piece.endsLine)
        {
            break; // A line break has no letter of its own.
        }
        TextLayout::Glyph glyph = piece.glyph;
        glyph.pen = {pen + piece.offset.x, line.baseLine + piece.offset.y};
        pen += glyph.advance;
        line.width = piece.isBlank ? line.width : pen;
        layout.glyphs.push_back(glyph);
    }
    line.glyphCount = layout.glyphs.size() - line.firstGlyph;
    layout.width = std::max(layout.width, line.width);
    layout.lines.push_back(line);
}
} // namespace

TextLayout layOutText(const std::vector<TextRun>& runs, const TextStyle& style, float wrapWidth,
                      float lineSpacing)
{
    TextLayout layout{.size = style.size};
    const Font* const font = FontLibrary::ins().find(style.font);
    if (!font)
    {
        return layout;
    }
    Shaper shaper(*font, style.size);
    for (std::size_t run = 0; run < runs.size(); ++run)
    {
        shaper.add(runs[run].text, run);
    }
    const float ascent = font->ascent() * style.size;
    layout.lineHeight = ascent + font->descent() * style.size + lineSpacing;
    const std::vector<Piece>& pieces = shaper.pieces;
    float top = 0;
    for (std::size_t first = 0; first < pieces.size();)
    {
        const std::size_t count = lineLength(pieces, first, wrapWidth);
        addLine(layout, pieces, first, count, top, ascent);
        first += count;
        top += layout.lineHeight;
    }
    if (!pieces.empty() && pieces.back().endsLine)
    {
        addLine(layout, pieces, pieces.size(), 0, top, ascent);
        top += layout.lineHeight;
    }
    layout.height = top - (layout.lines.empty() ? 0 : lineSpacing);
    return layout;
}

} // namespace engine
