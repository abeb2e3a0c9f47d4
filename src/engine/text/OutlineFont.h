#pragma once

#include "engine/text/Font.h"

namespace engine
{

/// A font file with outlines; FreeType draws it and HarfBuzz joins its letters.
class OutlineFont : public Font
{
public:
    /// Null when the file isn't a font. `family`: the one to take from a collection, which holds several; its
    /// first one when there is none of that name.
    static std::unique_ptr<OutlineFont> read(const std::filesystem::path& file, std::string_view family = "");
    ~OutlineFont() override;

    bool has(char32_t character) const override;
    std::vector<ShapedGlyph> shape(std::string_view text, std::size_t begin, std::size_t end,
                                   bool rightToLeft) const override;
    float ascent() const override;
    float descent() const override;
    std::optional<GlyphPicture> draw(unsigned int glyph, const GlyphStyle& style) const override;

private:
    OutlineFont(FT_FaceRec_* face, hb_font_t* shaper);

    FT_FaceRec_* face;
    hb_font_t* shaper;
    float unitsPerSize;
};

} // namespace engine
