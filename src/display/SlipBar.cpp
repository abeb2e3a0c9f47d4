#include "display/SlipBar.h"

#include "engine/texture/Bitmap.h"

#include <algorithm>
#include <cmath>

namespace
{

constexpr int pixelsPerPoint = 4;

/// A soft-edged disc: cut in the middle, it gives a bar with round ends.
TexturePtr disc(float diameter)
{
    const int size = std::max(2, static_cast<int>(diameter * pixelsPerPoint));
    engine::Bitmap bitmap(size, size);
    const float middle = static_cast<float>(size - 1) / 2;
    const float radius = static_cast<float>(size) / 2;
    for (int y = 0; y < size; ++y)
    {
        for (int x = 0; x < size; ++x)
        {
            const float distance = std::hypot(static_cast<float>(x) - middle, static_cast<float>(y) - middle);
            const float cover = std::clamp(radius - distance, 0.0F, 1.0F);
            bitmap.setPixel(x, y, static_cast<engine::AlphaColor>(std::lround(cover * 255)) << 24);
        }
    }
    return Texture::fromBitmap(std::move(bitmap), pixelsPerPoint);
}

Rect middleOf(float diameter)
{
    constexpr float pixel = 1.0F / pixelsPerPoint;
    return {diameter / 2 - pixel, diameter / 2 - pixel, 2 * pixel, 2 * pixel};
}

} // namespace

SlipBar::SlipBar(bool isVertical, float width)
    : Scale9Image(disc(width), middleOf(width)), vertical(isVertical), thickness(width)
{
    setAlpha(0.5F);
    setTouchable(false);
    refresh();
}

void SlipBar::update(float viewSize, float contentSize, float offset, float endLimit)
{
    isNeeded = contentSize > viewSize;
    refresh();
    if (!isNeeded)
    {
        return;
    }

    const float base = viewSize * viewSize / contentSize;
    const float beyond = offset > 0 ? offset : std::max(endLimit - offset, 0.0F);
    const float length = std::max(base - beyond, thickness);
    float place = std::min(viewSize * -offset / contentSize, viewSize - thickness);
    if (offset > 0)
    {
        place = 0;
    }
    else if (offset < endLimit)
    {
        place = viewSize - length;
    }

    if (vertical)
    {
        setHeight(length);
        setY(place);
    }
    else
    {
        setWidth(length);
        setX(place);
    }
}

void SlipBar::show(bool moves)
{
    isMoving = moves;
    refresh();
}
