/*
 * Turns a finished layout into textured rectangles from the glyph atlas, so that drawing a text
 * again needs no new shaping or rendering. Each piece is placed in points from the start of its
 * base line and remembers its line and run, by which draw() finds the position and the colour. The
 * picture holds for one sharpness and one generation of the atlas; ask isUsable() before drawing
 * and make a new one when it says no.
 */
#include "engine/text/TextPicture.h"

#include "engine/render/Renderer.h"

#include <algorithm>
#include <cmath>

namespace engine
{

namespace
{
/// Letters may begin at a quarter of a pixel: more can't be told apart.
constexpr float shiftsPerPixel = 4;

constexpr float lineDepth = 0.12F; // Under the base line, in parts of the letters' size.
constexpr float lineThickness = 0.06F;
} // namespace

// The generation is noted before any glyph is asked for: should it change while the letters are
// placed, isUsable() will refuse this picture.
TextPicture::TextPicture(const TextLayout& layout, const std::vector<TextRun>& runs, bool isBold,
                         Point pixelsPerPoint, const std::optional<Glow>& glow)
    : sharpness(pixelsPerPoint), bold(isBold), generation(GlyphAtlas::ins().generation()),
      rimColor(glow ? glow->color : black), textSize(layout.size)
{
    for (std::size_t index = 0; index < layout.lines.size(); ++index)
    {
        const TextLayout::Line& line = layout.lines[index];
        lineStarts.push_back({line.left, line.top + layout.ascent});
        for (std::size_t glyph = line.firstGlyph; glyph < line.firstGlyph + line.glyphCount; ++glyph)
        {
            const TextLayout::Glyph& letter = layout.glyphs[glyph];
            if (glow)
            {
                addRim(letter, index, *glow);
            }
            addLetter(letter, index, {});
            if (runs[letter.run].underline)
            {
                underline(letter, index);
            }
        }
    }
}

bool TextPicture::isUsable(Point pixelsPerPoint) const
{
    return sharpness == pixelsPerPoint && generation == GlyphAtlas::ins().generation();
}

// The offset stays in points, as addLetter scales the pen itself; the blur is handed on in pixels.
void TextPicture::addRim(const TextLayout::Glyph& glyph, std::size_t line, const Glow& glow)
{
    TextLayout::Glyph shifted = glyph;
    shifted.pen = glyph.pen + Point{glow.offsetX, glow.offsetY};
    addLetter(shifted, line, {glow.blur * sharpness.y, glow.strength, glow.alpha});
}

void TextPicture::addLetter(const TextLayout::Glyph& glyph, std::size_t line, const GlyphRim& rim)
{
    // At sharpness 2 a pen at 3.3 points lies at 6.6 pixels, is rounded to 6.5 and splits into
    // pixel 6 and shift 0.5. Upwards only whole pixels count, so a glyph needs at most four
    // pictures per size and rim.
    const Point pen{std::round(glyph.pen.x * sharpness.x * shiftsPerPixel) / shiftsPerPixel,
                    std::round(glyph.pen.y * sharpness.y)};
    // Rounds down and not towards zero, so the shift stays positive left of the start: -0.25
    // becomes pixel -1 and shift 0.75.
    const float pixel = std::floor(pen.x);
    const GlyphStyle style{
        .pixelSize = {textSize * sharpness.x, textSize * sharpness.y}, .shift = pen.x - pixel, .bold = bold};
    const GlyphAtlas::Entry& entry = GlyphAtlas::ins().glyph(*glyph.font, glyph.index, style, rim);
    if (entry.page)
    {
        const Rect area{(pixel + entry.area.x) / sharpness.x, (pen.y + entry.area.y) / sharpness.y,
                        entry.area.width / sharpness.x, entry.area.height / sharpness.y};
        (rim.blur > 0 ? rims : letters).push_back({entry.page, entry.uv, area, line, glyph.run});
    }
}

// Each letter, blanks too, gets a piece as wide as its advance, and these join to a line. The
// pen's height is ignored, which keeps the line straight under raised marks.
void TextPicture::underline(const TextLayout::Glyph& glyph, std::size_t line)
{
    const float top = std::round(textSize * lineDepth * sharpness.y) / sharpness.y;
    // At least one pixel, or small text would lose its line: size 8 at sharpness 1 gives 0.48,
    // which rounds to 0.
    const float thickness = std::max(1.0F, std::round(textSize * lineThickness * sharpness.y)) / sharpness.y;
    const GlyphAtlas::Entry solid = GlyphAtlas::ins().solid();
    letters.push_back({solid.page, solid.uv, {glyph.pen.x, top, glyph.advance, thickness}, line, glyph.run});
}

// Colours are read from the runs only now, so a new colour needs no new picture; the runs must
// still be in the order that the layout was made from.
void TextPicture::draw(Renderer& renderer, const std::vector<TextRun>& runs) const
{
    std::vector<Point> starts = lineStarts;
    if (renderer.sharpness() == sharpness) // Otherwise it is growing, and would tremble.
    {
        // Letters were rounded to pixels from the start of their line, so that start has to lie on
        // a pixel too.
        std::ranges::transform(starts, starts.begin(),
                               [&renderer](Point start) { return renderer.snap(start); });
    }
    const auto drawPiece = [&renderer, &starts](const Piece& piece, Color color)
    {
        const Point start = starts[piece.line];
        renderer.quad(piece.page,
                      {start.x + piece.area.x, start.y + piece.area.y, piece.area.width, piece.area.height},
                      piece.uv, color);
    };
    // All rims come first, so that none covers a neighbouring letter.
    for (const Piece& rim : rims)
    {
        drawPiece(rim, rimColor);
    }
    for (const Piece& letter : letters)
    {
        drawPiece(letter, runs[letter.run].color);
    }
}

} // namespace engine
