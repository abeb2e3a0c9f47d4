/*
 * Shows one place on a map and tells a tap on it from a drag. onTouch keeps the starting point and
 * the tap state between events and asks isHit when the finger lifts; a valid tap bubbles up to
 * MapView::onTriggered.
 */
#include "module/map/common/MapEntry.h"

#include "module/comp/SoleTouch.h"
#include "utils/ResManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

MapEntry::MapEntry(TexturePtr picture, std::string mask)
    : background(engine::make<Image>(std::move(picture))), maskName(std::move(mask))
{
}

void MapEntry::onMade()
{
    addChild(background);
    addEventListener(UiEvent::touch, this, &MapEntry::onTouch);
}

void MapEntry::setHighlight(engine::Color color, float alpha)
{
    background->setGlow(engine::Glow{.color = color, .alpha = alpha, .blur = 1, .above = true});
}

void MapEntry::clearHighlight()
{
    background->setGlow(std::nullopt);
}

void MapEntry::clearDecoration()
{
    shields.clear();
    // Child 0 is the background, which onMade adds first, so it stays.
    while (childCount() > 1)
    {
        removeChild(childAt(1)); // Clips are shared with the next building of the entries.
    }
}

void MapEntry::onTouch(const TouchEvent& event)
{
    if (const Touch* const began = soleTouch(event, TouchPhase::began))
    {
        start = began->position;
        isTap = true;
        return;
    }
    const Touch* const touch = event.on(*this);
    // Once isTap is cleared, only a new touch sets it again: a finger that goes 12 points away and
    // comes back is no tap.
    if (!touch || event.touches.size() > 1 || touch->position.distanceTo(start) > tapReach)
    {
        isTap = false;
    }
    else if (touch->phase == TouchPhase::ended && std::exchange(isTap, false) &&
             (isGuided || isHit(touch->positionIn(*this))))
    {
        dispatchEvent(UiEvent::triggered, {}, true);
    }
}

bool MapEntry::isHit(Point finger) const
{
    if (maskName.empty() ||
        std::ranges::any_of(shields, [finger](const Rect& shield) { return shield.contains(finger); }))
    {
        return true;
    }
    const engine::Bitmap* const mask = ResManager::getBitmapData(maskName);
    // Without a bitmap nothing is hit. Rounding down sends -0.5 to -1, where a plain cast would
    // give 0, a column of the picture.
    return mask &&
           mask->pixel(static_cast<int>(std::floor(finger.x)), static_cast<int>(std::floor(finger.y))) >> 24U;
}
