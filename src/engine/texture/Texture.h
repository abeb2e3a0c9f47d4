#pragma once

#include "engine/Geometry.h"
#include "engine/texture/TextureStore.h"

#include <functional>
#include <memory>

namespace engine
{

class Texture;

/// Who uses a texture shares it; the picture leaves the graphics memory with its last user.
using TexturePtr = std::shared_ptr<const Texture>;

/// A picture for drawing, or a region of one. Sizes are points; the pixels behind them may be finer.
class Texture
{
public:
    /// `scale`: pixels a point. With `reload` the pixels need not be kept in memory; see TextureStore.
    static TexturePtr fromBitmap(Bitmap bitmap, float scale = 1, bool repeat = false,
                                 TextureStore::Reload reload = {});
    static TexturePtr fromColor(float width, float height, AlphaColor color = 0xFFFFFFFF);

    /// A part of another texture. `full` is the untrimmed picture: its size, and the region's place in it.
    static TexturePtr region(const TexturePtr& source, const Rect& part, const Rect& full = {});

    float width() const { return fullSize.width; }
    float height() const { return fullSize.height; }
    bool repeats() const { return repeating; }

    // For the renderer.
    const std::shared_ptr<TextureStore>& store() const { return pixels; }
    const Rect& coordinates() const { return uv; } ///< 0 to 1 on the store.
    const Rect& trimmed() const
    {
        return drawn;
    } ///< The part of the full picture that has pixels, in points.

    Texture(std::shared_ptr<TextureStore> store, Rect uv, Rect drawn, Rect fullSize, bool repeating);

private:
    std::shared_ptr<TextureStore> pixels;
    Rect uv;
    Rect drawn;
    Rect fullSize;
    bool repeating;
};

} // namespace engine
