#include "engine/texture/Texture.h"

#include "engine/texture/Mosaic.h"

#include <utility>

namespace engine
{

namespace
{

constexpr Rect wholeStore{0, 0, 1, 1};

} // namespace

Texture::Texture(std::shared_ptr<TextureStore> store, std::vector<Piece> pieces, const Rect& full,
                 bool repeat)
    : pixels(std::move(store)), visible(std::move(pieces)), fullSize(full), repeating(repeat)
{
}

TexturePtr Texture::fromBitmap(Bitmap bitmap, float scale, bool repeat, TextureStore::Reload reload)
{
    const Rect size{0, 0, static_cast<float>(bitmap.width()) / scale,
                    static_cast<float>(bitmap.height()) / scale};
    auto store = std::make_shared<TextureStore>(std::move(bitmap), std::move(reload));
    return std::make_shared<const Texture>(std::move(store), std::vector{Piece{size, wholeStore}}, size,
                                           repeat);
}

TexturePtr Texture::fromSparseBitmap(const Bitmap& bitmap, float scale, const TextureStore::Reload& reload)
{
    Mosaic mosaic(bitmap);
    const auto width = static_cast<float>(mosaic.bitmap.width());
    const auto height = static_cast<float>(mosaic.bitmap.height());
    std::vector<Piece> pieces;
    for (const Mosaic::Strip& strip : mosaic.strips)
    {
        const Rect& from = strip.onPicture;
        const Point& to = strip.onBitmap;
        pieces.push_back({{from.x / scale, from.y / scale, from.width / scale, from.height / scale},
                          {to.x / width, to.y / height, from.width / width, from.height / height}});
    }
    const auto reloadMosaic = [reload]() -> std::optional<Bitmap>
    {
        const std::optional<Bitmap> again = reload();
        return again ? std::optional(Mosaic(*again).bitmap) : std::nullopt;
    };
    const Rect size{0, 0, static_cast<float>(bitmap.width()) / scale,
                    static_cast<float>(bitmap.height()) / scale};
    auto store = std::make_shared<TextureStore>(std::move(mosaic.bitmap), reloadMosaic);
    return std::make_shared<const Texture>(std::move(store), std::move(pieces), size, false);
}

TexturePtr Texture::fromColor(float width, float height, AlphaColor color)
{
    const Rect size{0, 0, width, height};
    auto store = std::make_shared<TextureStore>(Bitmap(1, 1, color));
    return std::make_shared<const Texture>(std::move(store), std::vector{Piece{size, wholeStore}}, size,
                                           false);
}

TexturePtr Texture::region(const TexturePtr& source, const Rect& part, const Rect& full)
{
    if (!source)
    {
        return nullptr;
    }
    std::vector<Piece> pieces;
    for (const auto& [place, uv] : source->visible)
    {
        const Rect common = part.intersection(place);
        if (!common.isEmpty())
        {
            pieces.push_back(
                {{common.x - part.x + full.x, common.y - part.y + full.y, common.width, common.height},
                 {uv.x + (common.x - place.x) / place.width * uv.width,
                  uv.y + (common.y - place.y) / place.height * uv.height,
                  common.width / place.width * uv.width, common.height / place.height * uv.height}});
        }
    }
    const Rect& size = full.isEmpty() ? part : full;
    return std::make_shared<const Texture>(source->pixels, std::move(pieces),
                                           Rect{0, 0, size.width, size.height}, false);
}

} // namespace engine
