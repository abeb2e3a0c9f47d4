#include "engine/text/GlyphAtlas.h"

#include <algorithm>
#include <cmath>

namespace engine
{

namespace
{
constexpr int pageSize = 1024;
constexpr int gap = 1; // Neighbours must not shine through when a text is scaled.
constexpr std::size_t mostPages = 4;
} // namespace

GlyphAtlas& GlyphAtlas::ins()
{
    static GlyphAtlas* const atlas =
        new GlyphAtlas; // Never destroyed: it holds textures of the last context.
    return *atlas;
}

void GlyphAtlas::beginFrame()
{
    if (pages.size() > mostPages)
    {
        entries.clear();
        pages.clear();
        shelfX = shelfY = shelfHeight = 0;
        ++currentGeneration;
    }
}

const GlyphAtlas::Entry& GlyphAtlas::glyph(const Font& font, unsigned int index, float pixelSize, bool bold)
{
    const Key key{&font, index, static_cast<int>(std::lround(pixelSize * 4)), bold};
    const auto known = entries.find(key);
    if (known != entries.end())
    {
        return known->second;
    }
    const std::optional<GlyphPicture> picture = font.draw(index, static_cast<float>(key.size) / 4, bold);
    return entries.emplace(key, picture ? place(*picture) : Entry()).first->second;
}

GlyphAtlas::Entry GlyphAtlas::place(const GlyphPicture& picture)
{
    const int width = std::min(picture.bitmap.width(), pageSize);
    const int height = std::min(picture.bitmap.height(), pageSize);
    if (shelfX + width > pageSize)
    {
        shelfX = 0;
        shelfY += shelfHeight + gap;
        shelfHeight = 0;
    }
    if (pages.empty() || shelfY + height > pageSize)
    {
        pages.push_back(std::make_shared<TextureStore>(Bitmap(pageSize, pageSize)));
        shelfX = shelfY = shelfHeight = 0;
    }
    const int left = shelfX;
    const int top = shelfY;
    pages.back()->changeRows(
        [&picture, left, top, width, height](Bitmap& page)
        {
            for (int y = 0; y < height; ++y)
            {
                for (int x = 0; x < width; ++x)
                {
                    page.setPixel(left + x, top + y, picture.bitmap.pixel(x, y));
                }
            }
        },
        top, height);
    shelfX += width + gap;
    shelfHeight = std::max(shelfHeight, height);

    constexpr float page = pageSize;
    const Rect pixels{static_cast<float>(left), static_cast<float>(top), static_cast<float>(width),
                      static_cast<float>(height)};
    return {
        pages.back(),
        {pixels.x / page, pixels.y / page, pixels.width / page, pixels.height / page},
        {static_cast<float>(picture.left), -static_cast<float>(picture.top), pixels.width, pixels.height}};
}

} // namespace engine
