#pragma once

#include "engine/display/Glow.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/text/TextLayout.h"

#include <optional>
#include <vector>

namespace engine
{

class Renderer;

/// A text whose letters are drawn, as finely as the screen shows them, and know their places.
class TextPicture
{
public:
    TextPicture(const TextLayout& layout, const std::vector<TextRun>& runs, bool isBold, Point pixelsPerPoint,
                const std::optional<Glow>& glow);

    /// False when the text has grown or turned on the screen, or when its letters have been thrown away.
    bool isUsable(Point pixelsPerPoint) const;

    /// In the colours that the runs have now.
    void draw(Renderer& renderer, const std::vector<TextRun>& runs) const;

private:
    /// A part of the picture, placed from the beginning of its line's base line.
    struct Piece
    {
        std::shared_ptr<TextureStore> page;
        Rect uv;
        Rect area;
        std::size_t line;
        std::size_t run;
    };

    /// The letter itself or, with a blur, its rim.
    void addLetter(const TextLayout::Glyph& glyph, std::size_t line, const GlyphRim& rim);
    void addRim(const TextLayout::Glyph& glyph, std::size_t line, const Glow& glow);
    void underline(const TextLayout::Glyph& glyph, std::size_t line);

    Point sharpness;
    bool bold;
    int generation;
    Color rimColor;
    float textSize;
    std::vector<Point> lineStarts;
    std::vector<Piece> rims;
    std::vector<Piece> letters;
};

} // namespace engine
