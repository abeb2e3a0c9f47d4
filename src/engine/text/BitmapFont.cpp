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
    std::optional<Bitmap> page =
        Bitmap::read(description.parent_path() / node.attribute("picture").as_string());
    if (!result || !page)
    {
        log::warning("{} is no bitmap font", description.string());
        return nullptr;
    }
    std::unique_ptr<BitmapFont> font(new BitmapFont(std::move(*page)));
    font->faceName = node.attribute("face").as_string();
    font->size = std::max(1.0F, node.attribute("size").as_float());
    font->lineHeight = node.attribute("lineHeight").as_float(font->size);
    font->base = node.attribute("base").as_float(font->size);
    for (const pugi::xml_node letter : node.children("char"))
    {
        const auto number = [&letter](const char* name) { return letter.attribute(name).as_float(); };
        const auto whole = [&letter](const char* name) { return letter.attribute(name).as_int(); };
        font->characters.emplace(letter.attribute("code").as_uint(),
                                 Character{whole("x"), whole("y"), whole("width"), whole("height"),
                                           number("xOffset"), number("yOffset"), number("advance")});
    }
    return font;
}

std::vector<ShapedGlyph> BitmapFont::shape(std::string_view text, std::size_t begin, std::size_t end) const
{
    std::vector<ShapedGlyph> glyphs;
    for (std::size_t position = begin; position < end;)
    {
        const std::size_t offset = position;
        const char32_t code = nextCharacter(text, position);
        if (const auto character = characters.find(code); character != characters.end())
        {
            glyphs.push_back({code, offset, character->second.advance / size, {}});
        }
    }
    return glyphs;
}

std::optional<GlyphPicture> BitmapFont::draw(unsigned int glyph, float pixelSize, bool) const
{
    const auto found = characters.find(glyph);
    if (found == characters.end() || found->second.width <= 0 || found->second.height <= 0)
    {
        return std::nullopt;
    }
    // Averages the pixels of the page that fall onto each pixel of the picture.
    const Character& letter = found->second;
    const float scale = pixelSize / size;
    const int width = std::max(1, static_cast<int>(std::lround(static_cast<float>(letter.width) * scale)));
    const int height = std::max(1, static_cast<int>(std::lround(static_cast<float>(letter.height) * scale)));
    GlyphPicture picture{Bitmap(width, height), static_cast<int>(std::lround(letter.xOffset * scale)),
                         static_cast<int>(std::lround((base - letter.yOffset) * scale))};
    for (int y = 0; y < height; ++y)
    {
        for (int x = 0; x < width; ++x)
        {
            const int left = letter.x + x * letter.width / width;
            const int top = letter.y + y * letter.height / height;
            const int right = std::max(left + 1, letter.x + (x + 1) * letter.width / width);
            const int bottom = std::max(top + 1, letter.y + (y + 1) * letter.height / height);
            AlphaColor sum = 0;
            for (int row = top; row < bottom; ++row)
            {
                for (int column = left; column < right; ++column)
                {
                    sum += page.pixel(column, row) >> 24;
                }
            }
            const AlphaColor alpha = sum / static_cast<AlphaColor>((right - left) * (bottom - top));
            picture.bitmap.setPixel(x, y, alpha << 24 | white);
        }
    }
    return picture;
}

} // namespace engine
