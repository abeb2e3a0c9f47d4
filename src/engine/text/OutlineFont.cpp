/*
 * Opens a font with FreeType, has HarfBuzz turn stretches of text into placed glyphs, and renders
 * single glyphs into pictures. Drawing and shaping share one face and therefore its current size:
 * read() sets it to the font's own units, shape() counts on that, and draw() changes it for a
 * moment and sets it back. So draw() and shape() must not run at the same time on one font,
 * although both are const. Measures leave here as parts of the letters' size, for the layout to
 * multiply.
 */
#include "engine/text/OutlineFont.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include <hb-ft.h>
#include <hb.h>

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine
{

namespace
{
struct BufferDeleter
{
    void operator()(hb_buffer_t* buffer) const { hb_buffer_destroy(buffer); }
};

// Made at the first call and never given back, so a face may be closed however late.
FT_Library freeType()
{
    static const FT_Library library = []
    {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return library;
}

struct FaceDeleter
{
    void operator()(FT_Face face) const { FT_Done_Face(face); }
};
using FacePtr = std::unique_ptr<FT_FaceRec_, FaceDeleter>;

FacePtr openFace(const std::filesystem::path& file, FT_Long index)
{
    FT_Face face = nullptr;
    return FacePtr(FT_New_Face(freeType(), file.c_str(), index, &face) == 0 ? face : nullptr);
}

// The slot belongs to the face and is overwritten by the next glyph, hence the copy. Expects one
// byte of coverage per pixel, as FT_RENDER_MODE_NORMAL gives.
GlyphPicture copyGlyph(const FT_GlyphSlot slot)
{
    const FT_Bitmap& source = slot->bitmap;
    GlyphPicture picture{Bitmap(static_cast<int>(source.width), static_cast<int>(source.rows)),
                         slot->bitmap_left, slot->bitmap_top};
    for (int y = 0; y < picture.bitmap.height(); ++y)
    {
        for (int x = 0; x < picture.bitmap.width(); ++x)
        {
            // Rows lie `pitch` bytes apart, which may be more than the width. The coverage becomes
            // the alpha.
            const AlphaColor alpha = source.buffer[y * source.pitch + x];
            picture.bitmap.setPixel(x, y, alpha << 24 | white);
        }
    }
    return picture;
}
} // namespace

std::unique_ptr<OutlineFont> OutlineFont::read(const std::filesystem::path& file, std::string_view family)
{
    FacePtr face = openFace(file, 0);
    // The first face is opened in any case: it tells how many there are, and stays when no other
    // has the name.
    for (FT_Long index = 1; face && index < face->num_faces; ++index)
    {
        FacePtr other = openFace(file, index);
        if (other && other->family_name && other->family_name == family)
        {
            face = std::move(other);
            break;
        }
    }
    if (!face)
    {
        return nullptr;
    }
    // At 72 dpi a point is a pixel, so one font unit becomes one pixel, or 64 in FreeType's 26.6
    // numbers. This must come before the shaper is made, which takes its scale from the face.
    FT_Set_Char_Size(face.get(), 0, static_cast<FT_F26Dot6>(face->units_per_EM) * 64, 72, 72);
    hb_font_t* const shaper = hb_ft_font_create_referenced(face.get());
    // The face now has two holders, the font and the shaper with a reference of its own; the
    // destructor lets go of both.
    return std::unique_ptr<OutlineFont>(new OutlineFont(face.release(), shaper));
}

OutlineFont::OutlineFont(FT_FaceRec_* fontFace, hb_font_t* fontShaper)
    : face(fontFace), shaper(fontShaper), unitsPerSize(static_cast<float>(fontFace->units_per_EM))
{
}

OutlineFont::~OutlineFont()
{
    hb_font_destroy(shaper);
    FT_Done_Face(face);
}

bool OutlineFont::has(char32_t character) const
{
    // Index 0 is the glyph for missing characters.
    return FT_Get_Char_Index(face, character) != 0;
}

std::vector<ShapedGlyph> OutlineFont::shape(std::string_view text, std::size_t begin, std::size_t end,
                                            bool rightToLeft) const
{
    const std::unique_ptr<hb_buffer_t, BufferDeleter> buffer(hb_buffer_create());
    // HarfBuzz gets the whole text and not just the stretch, so that letters at its ends can join
    // with what stands around them. Clusters are therefore bytes from the beginning of `text`, not
    // from `begin`.
    hb_buffer_add_utf8(buffer.get(), text.data(), static_cast<int>(text.size()),
                       static_cast<unsigned int>(begin), static_cast<int>(end - begin));
    hb_buffer_set_direction(buffer.get(), rightToLeft ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
    // Fills in only what isn't set yet, such as the script; the direction from above stays.
    hb_buffer_guess_segment_properties(buffer.get());
    hb_shape(shaper, buffer.get(), nullptr, 0);

    unsigned int count = 0;
    const hb_glyph_info_t* const infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
    const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(buffer.get(), &count);
    // With 1000 units to the em, an advance of 500 units arrives as 32000 and becomes 0.5.
    const float unit = 1 / (64 * unitsPerSize);
    std::vector<ShapedGlyph> glyphs;
    glyphs.reserve(count);
    for (unsigned int index = 0; index < count; ++index)
    {
        glyphs.push_back({infos[index].codepoint,
                          infos[index].cluster,
                          static_cast<float>(places[index].x_advance) * unit,
                          {static_cast<float>(places[index].x_offset) * unit,
                           static_cast<float>(places[index].y_offset) * unit}});
    }
    if (rightToLeft)
    {
        // visualOrder turns them round again for the line; without this they would end up
        // backwards.
        std::ranges::reverse(glyphs); // They came from left to right.
    }
    return glyphs;
}

float OutlineFont::ascent() const
{
    return static_cast<float>(face->ascender) / unitsPerSize;
}

float OutlineFont::descent() const
{
    // FreeType counts the descender upwards, so it is usually negative below the base line.
    return -static_cast<float>(face->descender) / unitsPerSize;
}

// Empty when the glyph can't be loaded or rendered, or has no pixels, as a blank.
std::optional<GlyphPicture> OutlineFont::draw(unsigned int glyph, const GlyphStyle& style) const
{
    const auto in64ths = [](float pixels) { return std::lround(pixels * 64); };
    FT_Set_Char_Size(face, in64ths(style.pixelSize.x), in64ths(style.pixelSize.y), 72, 72);
    const bool isLoaded = FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) == 0;
    if (isLoaded && style.bold && !(face->style_flags & FT_STYLE_FLAG_BOLD))
    {
        // Only for faces that aren't bold themselves. At 28 pixels the outline grows by one pixel,
        // or 64.
        FT_Outline_Embolden(&face->glyph->outline, in64ths(style.pixelSize.y / 28));
    }
    if (isLoaded)
    {
        FT_Outline_Translate(&face->glyph->outline, in64ths(style.shift), 0);
    }
    const bool isDrawn = isLoaded && FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL) == 0;
    // Shaping measures at the size of the font's own units.
    std::optional<GlyphPicture> picture;
    if (isDrawn && face->glyph->bitmap.width > 0)
    {
        picture = copyGlyph(face->glyph);
    }
    // Every path must come through here, so failures above are kept in flags instead of returning
    // early.
    FT_Set_Char_Size(face, 0, static_cast<FT_F26Dot6>(face->units_per_EM) * 64, 72, 72);
    return picture;
}

} // namespace engine
