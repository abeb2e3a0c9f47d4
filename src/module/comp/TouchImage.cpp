#include "module/comp/TouchImage.h"

#include "module/comp/SoleTouch.h"

#include <cmath>
#include <utility>

TouchImage::TouchImage(TexturePtr texture) : Image(std::move(texture))
{
}

void TouchImage::onMade()
{
    addEventListener(UiEvent::touch, this, &TouchImage::onTouch);
}

void TouchImage::onTouch(const TouchEvent& event)
{
    if (const Touch* const touch = soleTouch(event, TouchPhase::began))
    {
        start = touch->position;
    }
    else if (const Touch* const lifted = soleTouch(event, TouchPhase::ended))
    {
        const Point way = lifted->position - start;
        if (std::abs(way.x) < OFFSET && std::abs(way.y) < OFFSET)
        {
            dispatchEvent(UiEvent::triggered, {}, true);
        }
    }
}
