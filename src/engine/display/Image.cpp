#include "engine/display/Image.h"

#include "engine/render/Renderer.h"

#include <cmath>
#include <utility>

namespace engine
{

Quad::Quad(float width, float height, Color color) : size{width, height}, tint(color)
{
}

void Quad::setColor(Color color)
{
    if (tint != color)
    {
        tint = color;
        invalidate();
    }
}

void Quad::setOwnSize(float width, float height)
{
    size = {width, height};
    invalidate();
}

void Quad::render(Renderer& renderer)
{
    renderer.colorQuad(ownBounds(), tint);
}

Image::Image(TexturePtr texture) : Quad(0, 0)
{
    setTexture(std::move(texture));
}

void Image::setTexture(TexturePtr texture)
{
    if (picture == texture)
    {
        return;
    }
    picture = std::move(texture);
    setOwnSize(picture ? picture->width() : 0, picture ? picture->height() : 0);
}

void Image::setSmoothing(bool isSmooth)
{
    if (smoothing != isSmooth)
    {
        smoothing = isSmooth;
        invalidate();
    }
}

void Image::setTiling(float across, float down, float startX, float startY)
{
    tiling = {startX, startY, across, down};
    invalidate();
}

void Image::render(Renderer& renderer)
{
    if (!picture)
    {
        return;
    }
    const bool isTiled = tiling != Rect{0, 0, 1, 1};
    for (const auto& [place, coordinates] : picture->pieces())
    {
        if (isTiled)
        {
            renderTiles(renderer, coordinates);
        }
        else
        {
            renderer.quad(picture->store(), place, coordinates, color(), smoothing);
        }
    }
}

void Image::renderTiles(Renderer& renderer, const Rect& uv) const
{
    // One quad for each repetition: regions of an atlas can be tiled too.
    const Rect area = ownBounds();
    const Point tile{area.width / tiling.width, area.height / tiling.height};
    const auto lastRow = static_cast<int>(std::ceil(tiling.bottom()));
    const auto lastColumn = static_cast<int>(std::ceil(tiling.right()));
    for (auto y = static_cast<int>(std::floor(tiling.y)); y < lastRow; ++y)
    {
        const auto row = static_cast<float>(y);
        const float top = std::max(row, tiling.y);
        const float bottom = std::min(row + 1, tiling.bottom());
        for (auto x = static_cast<int>(std::floor(tiling.x)); x < lastColumn; ++x)
        {
            const auto column = static_cast<float>(x);
            const float left = std::max(column, tiling.x);
            const float right = std::min(column + 1, tiling.right());
            renderer.quad(picture->store(),
                          {(left - tiling.x) * tile.x, (top - tiling.y) * tile.y, (right - left) * tile.x,
                           (bottom - top) * tile.y},
                          {uv.x + (left - column) * uv.width, uv.y + (top - row) * uv.height,
                           (right - left) * uv.width, (bottom - top) * uv.height},
                          color(), smoothing);
        }
    }
}

} // namespace engine
