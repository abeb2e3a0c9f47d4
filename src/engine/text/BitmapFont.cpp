/*
 * Reads a letter table from XML and cuts single letters out of one picture page. `read` fills the
 * table, `shape` turns text into glyphs with advances in units of the font size, and `draw`
 * resamples a letter at the wanted size through `alphaAt`. The character code serves as the glyph
 * index, so what `shape` returns can be passed straight to `draw`. Of the page only the alpha
 * counts; the result is white.
 */
#include "engine/platform/Folders.h"
#include "engine/platform/Log.h"
#include "engine/text/Font.h"
#include "engine/text/Utf8.h"

#include <pugixml.hpp>

#include <algorithm>
#include <cmath>

namespace engine
{

std::unique_ptr<BitmapFont> BitmapFont::read(const std::filesystem::path& description)
{
    pugi::xml_document document;
    const auto result = document.load_file(description.c_str());
    const pugi::xml_node node = document.child("font");
    // pugixml answers with empty nodes and attributes where something is missing, so the page can
    // be looked up before the parse result is checked.
    std::optional<Bitmap> page =
        Bitmap::read(description.parent_path() / node.attribute("picture").as_string());
    if (!result || !page)
    {
        log::warning("{} is no bitmap font", description.string());
        return nullptr;
    }
    std::unique_ptr<BitmapFont> font(new BitmapFont(std::move(*page)));
    font->faceName = node.attribute("face").as_string();
    // `size` is a divisor in `ascent`, `descent`, `shape` and `draw`, so a missing or zero value
    // becomes 1. The line height and the base fall back to it.
    font->size = std::max(1.0F, node.attribute("size").as_float());
    font->lineHeight = node.attribute("lineHeight").as_float(font->size);
    font->base = node.attribute("base").as_float(font->size);
    for (const pugi::xml_node letter : node.children("char"))
    {
        const auto number = [&letter](const char* name) { return letter.attribute(name).as_float(); };
        const auto whole = [&letter](const char* name) { return letter.attribute(name).as_int(); };
        // If a code appears twice, the first entry stays.
        font->characters.emplace(letter.attribute("code").as_uint(),
                                 Character{whole("x"), whole("y"), whole("width"), whole("height"),
                                           number("xOffset"), number("yOffset"), number("advance")});
    }
    return font;
}

std::vector<ShapedGlyph> BitmapFont::shape(std::string_view text, std::size_t begin, std::size_t end,
                                           bool) const
{
    std::vector<ShapedGlyph> glyphs;
    for (std::size_t position = begin; position < end;)
    {
        // Noted before `nextCharacter` moves `position` on. Characters that the font lacks give no
        // glyph, so offsets may have holes.
        const std::size_t offset = position;
        const char32_t code = nextCharacter(text, position);
        if (const auto character = characters.find(code); character != characters.end())
        {
            glyphs.push_back({code, offset, character->second.advance / size, {}});
        }
    }
    return glyphs;
}

/// Between the pixels of the page, which is empty outside the letter's own part.
float BitmapFont::alphaAt(const Character& letter, float x, float y) const
{
    // Rounded down, not cut off: -0.5 must give column -1, where a cast would give 0. At x = 2.25
    // the result takes three quarters of column 2 and one quarter of column 3.
    const auto left = static_cast<int>(std::floor(x));
    const auto top = static_cast<int>(std::floor(y));
    const auto alpha = [this, &letter](int column, int row)
    {
        // Neighbours on the page must not shine into this letter's border.
        const bool isInside = column >= 0 && row >= 0 && column < letter.width && row < letter.height;
        return isInside ? static_cast<float>(page.pixel(letter.x + column, letter.y + row) >> 24) : 0.0F;
    };
    const float right = x - static_cast<float>(left);
    const float below = y - static_cast<float>(top);
    return std::lerp(std::lerp(alpha(left, top), alpha(left + 1, top), right),
                     std::lerp(alpha(left, top + 1), alpha(left + 1, top + 1), right), below);
}

std::optional<GlyphPicture> BitmapFont::draw(unsigned int glyph, const GlyphStyle& style) const
{
    const auto found = characters.find(glyph);
    if (found == characters.end() || found->second.width <= 0 || found->second.height <= 0)
    {
        return std::nullopt;
    }
    const Character& letter = found->second;
    const Point scale{style.pixelSize.x / size, style.pixelSize.y / size};
    const float left = letter.xOffset * scale.x + style.shift;
    // Counted downwards from the base line: with base 24, yOffset 4 and scale 0.5 the top is at
    // -10, and the picture's `top` becomes 10.
    const float top = (letter.yOffset - base) * scale.y;
    // Widened to whole pixels on both sides: a letter from 1.3 to 6.3 takes pixels 1 to 7, so 6
    // columns.
    const Rect pixels{std::floor(left), std::floor(top),
                      std::ceil(left + static_cast<float>(letter.width) * scale.x) - std::floor(left),
                      std::ceil(top + static_cast<float>(letter.height) * scale.y) - std::floor(top)};
    GlyphPicture picture{Bitmap(static_cast<int>(pixels.width), static_cast<int>(pixels.height)),
                         static_cast<int>(pixels.x), static_cast<int>(-pixels.y)};

    // A smaller letter takes several samples for each of its pixels.
    const int samples = std::max(1, static_cast<int>(std::ceil(1 / std::min(scale.x, scale.y))));
    // The middle of a sample within its pixel: with two samples, pixel 3 is read at 3.25 and 3.75.
    const auto place = [samples](int pixel, int sample)
    { return static_cast<float>(pixel) + (static_cast<float>(sample) + 0.5F) / static_cast<float>(samples); };
    for (int y = 0; y < picture.bitmap.height(); ++y)
    {
        for (int x = 0; x < picture.bitmap.width(); ++x)
        {
            float sum = 0;
            for (int sample = 0; sample < samples * samples; ++sample)
            {
                // Goes back from screen pixels to the letter's own. `alphaAt` counts from pixel
                // centres, hence the half: unscaled and unshifted, pixel 3 is read at 3.5 - 0.5 =
                // 3, exactly column 3.
                sum += alphaAt(letter, (pixels.x + place(x, sample % samples) - left) / scale.x - 0.5F,
                               (pixels.y + place(y, sample / samples) - top) / scale.y - 0.5F);
            }
            const float alpha = sum / static_cast<float>(samples * samples);
            picture.bitmap.setPixel(x, y, static_cast<AlphaColor>(std::lround(alpha)) << 24 | white);
        }
    }
    return picture;
}

} // namespace engine
