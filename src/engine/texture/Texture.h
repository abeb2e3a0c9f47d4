#pragma once

#include "engine/Geometry.h"
#include "engine/texture/TextureStore.h"

#include <functional>
#include <memory>
#include <vector>

namespace engine
{

class Texture;

/// Who uses a texture shares it; the picture leaves the graphics memory with its last user.
using TexturePtr = std::shared_ptr<const Texture>;

/// A picture for drawing, or a region of one. Sizes are points; the pixels behind them may be finer.
class Texture
{
public:
    /// Something that is drawn: where it belongs on the picture, in points, and where its pixels lie on the
    /// store, from 0 to 1.
    struct Piece
    {
        Rect place;
        Rect coordinates;

        bool operator==(const Piece&) const = default;
    };

    /// `scale`: pixels a point. With `reload` the pixels need not be kept in memory; see TextureStore.
    static TexturePtr fromBitmap(Bitmap bitmap, float scale = 1, bool repeat = false,
                                 TextureStore::Reload reload = {});

    /// For large pictures that are mostly empty: only what is visible takes memory on the graphics card.
    static TexturePtr fromSparseBitmap(const Bitmap& bitmap, float scale, const TextureStore::Reload& reload);
    static TexturePtr fromColor(float width, float height, AlphaColor color = 0xFFFFFFFF);

    /// A part of another texture. `full` is the untrimmed picture: its size, and the region's place in it.
    static TexturePtr region(const TexturePtr& source, const Rect& part, const Rect& full = {});

    float width() const { return fullSize.width; }
    float height() const { return fullSize.height; }
    bool repeats() const { return repeating; }

    // For the renderer.
    const std::shared_ptr<TextureStore>& store() const { return pixels; }
    const std::vector<Piece>& pieces() const { return visible; }

    Texture(std::shared_ptr<TextureStore> store, std::vector<Piece> pieces, const Rect& fullSize,
            bool repeating);

private:
    std::shared_ptr<TextureStore> pixels;
    std::vector<Piece> visible;
    Rect fullSize;
    bool repeating;
};

} // namespace engine
