#include "engine/texture/Texture.h"

#include <utility>

namespace engine
{

Texture::Texture(std::shared_ptr<TextureStore> store, Rect coordinates, Rect trimmedPart, Rect full,
                 bool repeat)
    : pixels(std::move(store)), uv(coordinates), drawn(trimmedPart), fullSize(full), repeating(repeat)
{
}

TexturePtr Texture::fromBitmap(Bitmap bitmap, float scale, bool repeat, TextureStore::Reload reload)
{
    const Rect size{0, 0, static_cast<float>(bitmap.width()) / scale,
                    static_cast<float>(bitmap.height()) / scale};
    auto store = std::make_shared<TextureStore>(std::move(bitmap), std::move(reload));
    return std::make_shared<const Texture>(std::move(store), Rect{0, 0, 1, 1}, size, size, repeat);
}

TexturePtr Texture::fromColor(float width, float height, AlphaColor color)
{
    const Rect size{0, 0, width, height};
    auto store = std::make_shared<TextureStore>(Bitmap(1, 1, color));
    return std::make_shared<const Texture>(std::move(store), Rect{0, 0, 1, 1}, size, size, false);
}

TexturePtr Texture::region(const TexturePtr& source, const Rect& part, const Rect& full)
{
    if (!source)
    {
        return nullptr;
    }
    // The part is given on the whole picture, of which the trimmed edges have no pixels.
    const Rect& stored = source->drawn;
    const Rect visible = part.intersection(stored);
    const Rect& uv = source->uv;
    const Rect coordinates{uv.x + (visible.x - stored.x) / stored.width * uv.width,
                           uv.y + (visible.y - stored.y) / stored.height * uv.height,
                           visible.width / stored.width * uv.width,
                           visible.height / stored.height * uv.height};
    const Rect trimmed{visible.x - part.x + full.x, visible.y - part.y + full.y, visible.width,
                       visible.height};
    const Rect size{0, 0, full.isEmpty() ? part.width : full.width,
                    full.isEmpty() ? part.height : full.height};
    return std::make_shared<const Texture>(source->pixels, coordinates, trimmed, size, false);
}

} // namespace engine
