#pragma once

#include "engine/display/DisplayObject.h"
#include "engine/texture/Texture.h"

namespace engine
{

/// A rectangle of one colour.
class Quad : public DisplayObject
{
public:
    Quad(float width, float height, Color color = white);

    Color color() const { return tint; }

    /// Multiplies the picture; white leaves it as it is.
    void setColor(Color color);

    Rect ownBounds() const override { return {0, 0, size.x, size.y}; }
    void render(Renderer& renderer) override;

protected:
    void setOwnSize(float width, float height);

private:
    Point size;
    Color tint;
};

/// Shows a texture. Without one (a missing picture) it shows nothing and has no size.
class Image : public Quad
{
public:
    explicit Image(TexturePtr texture);

    const TexturePtr& texture() const { return picture; }

    /// The size in points follows the new texture, the scale stays.
    void setTexture(TexturePtr texture);

    /// Without smoothing the nearest pixel is taken.
    void setSmoothing(bool isSmooth);

    /// How often the texture repeats across and down, and where it starts; fractions are fine.
    void setTiling(float across, float down, float startX = 0, float startY = 0);

    void render(Renderer& renderer) override;

private:
    void renderTiles(Renderer& renderer, const Rect& uv) const;

    TexturePtr picture;
    bool smoothing = true;
    Rect tiling{0, 0, 1, 1};
};

} // namespace engine
