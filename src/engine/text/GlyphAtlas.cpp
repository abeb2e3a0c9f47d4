/*
 * Packs letters onto shared square pages and remembers where each one lies. `glyph` has a missing
 * letter drawn, and `place` puts it on the current shelf, a row as high as its highest letter, or
 * on a new page when the last is full. `beginFrame` may throw everything away, so entries must be
 * fetched again when `generation` changes.
 */
#include "engine/text/GlyphAtlas.h"

#include <algorithm>

namespace engine
{

namespace
{
constexpr int pageSize = 1024;
constexpr int edge = 1; // Empty pixels around a letter, so that it stays smooth when it turns or grows.
constexpr int spot = 4;
constexpr std::size_t mostPages = 4;

/// Copies a picture onto a page.
void paste(Bitmap& page, const Bitmap& picture, int left, int top)
{
    const int width = std::min(picture.width(), pageSize - left);
    const int height = std::min(picture.height(), pageSize - top);
    for (int y = 0; y < height; ++y)
    {
        for (int x = 0; x < width; ++x)
        {
            page.setPixel(left + x, top + y, picture.pixel(x, y));
        }
    }
}
} // namespace

GlyphAtlas& GlyphAtlas::ins()
{
    static GlyphAtlas* const atlas =
        new GlyphAtlas; // Never destroyed: it holds textures of the last context.
    return *atlas;
}

void GlyphAtlas::beginFrame()
{
    // Checked only here: pages may exceed the limit for a while, so that no entry vanishes between
    // two calls.
    if (pages.size() > mostPages)
    {
        entries.clear();
        pages.clear();
        ++currentGeneration;
    }
}

const GlyphAtlas::Entry& GlyphAtlas::glyph(const Font& font, unsigned int index, const GlyphStyle& style,
                                           const GlyphRim& rim)
{
    // The font is known by its address, so it has to outlive its entries.
    const Key key{&font, index, style, rim};
    const auto known = entries.find(key);
    if (known != entries.end())
    {
        return known->second;
    }
    std::optional<GlyphPicture> picture = font.draw(index, style);
    if (picture && rim.blur > 0)
    {
        picture = drawRim(*picture, rim);
    }
    // Letters that show nothing get an empty entry, so the font isn't asked again. A map keeps its
    // elements in place, so the returned reference survives later insertions.
    return entries.emplace(key, picture ? place(*picture) : Entry()).first->second;
}

GlyphAtlas::Entry GlyphAtlas::solid()
{
    if (pages.empty())
    {
        addPage();
    }
    // The centre of the spot, 2 / 1024, with no width or height: smoothing there mixes only white
    // pixels.
    constexpr float middle = static_cast<float>(spot) / 2 / pageSize;
    return {pages.back(), {middle, middle, 0, 0}, {}};
}

void GlyphAtlas::addPage()
{
    Bitmap page(pageSize, pageSize);
    paste(page, Bitmap(spot, spot, 0xFFFFFFFF), 0, 0);
    pages.push_back(std::make_shared<TextureStore>(std::move(page)));
    shelfX = 0;
    shelfY = spot;
    shelfHeight = 0;
}

GlyphAtlas::Entry GlyphAtlas::place(const GlyphPicture& picture)
{
    const int width = std::min(picture.bitmap.width() + 2 * edge, pageSize);
    // At most 1020 rows, what a new page has left below the spot. `paste` cuts off the rest.
    const int height = std::min(picture.bitmap.height() + 2 * edge, pageSize - spot);
    if (shelfX + width > pageSize)
    {
        shelfX = 0;
        shelfY += shelfHeight;
        shelfHeight = 0;
    }
    // After `beginFrame` has cleared the pages the shelf values are stale; `addPage` resets them.
    if (pages.empty() || shelfY + height > pageSize)
    {
        addPage();
    }
    const Point corner{static_cast<float>(shelfX), static_cast<float>(shelfY)};
    pages.back()->changeRows([&picture, left = shelfX + edge, top = shelfY + edge](Bitmap& page)
                             { paste(page, picture.bitmap, left, top); },
                             shelfY, height);
    shelfX += width;
    shelfHeight = std::max(shelfHeight, height);

    constexpr float page = pageSize;
    const Point size{static_cast<float>(width), static_cast<float>(height)};
    // Both rectangles include the empty edge and so keep the same size. A picture with `top` 10
    // therefore starts at -11.
    return {
        pages.back(),
        {corner.x / page, corner.y / page, size.x / page, size.y / page},
        {static_cast<float>(picture.left - edge), static_cast<float>(-picture.top - edge), size.x, size.y}};
}

} // namespace engine
