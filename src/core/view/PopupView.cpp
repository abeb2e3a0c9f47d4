#include "core/view/PopupView.h"

#include "core/layer/LayerType.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float smallestScale = 0.001F; // What is shrunk to nothing would let touches through.

} // namespace

PopupView::PopupView()
{
    layerType = LayerType::POPUP;
}

void PopupView::show()
{
    if (!layerType.empty())
    {
        View::show();
    }
    setLeaving(false);
    engine::FrameClock::ins().removeTweens(*moved); // It may be closing.
    if (opening.seconds == 0)
    {
        arrive();
        return;
    }
    const Point start = farEndOf(opening);
    moved->setPosition(start.x, start.y);
    moved->setScale(std::max(opening.scale, smallestScale));
    moved->setAlpha(opening.alpha);
    engine::FrameClock::ins()
        .tween(*moved, opening.seconds, opening.easing)
        .moveTo(place.x, place.y)
        .scaleTo(1)
        .fadeTo(1)
        .then(*this, [this] { arrive(); });
}

void PopupView::arrive()
{
    if (!std::exchange(isInPlace, true))
    {
        moved->setPosition(place.x, place.y);
        moved->setScale(1);
        moved->setAlpha(1);
    }
    onOpened();
}

void PopupView::closeBy(const Movement& movement)
{
    const bool isAtOnce = movement.seconds == 0;
    if (!parent() || (isLeaving() && !isAtOnce))
    {
        return;
    }
    setLeaving(true);
    engine::FrameClock::ins().removeTweens(*moved); // It may still be opening.
    if (isAtOnce)
    {
        onClosed();
        return;
    }
    const Point end = farEndOf(movement);
    engine::FrameClock::ins()
        .tween(*moved, movement.seconds, movement.easing)
        .moveTo(end.x, end.y)
        .scaleTo(std::max(movement.scale, smallestScale))
        .fadeTo(movement.alpha)
        .then(*this, [this] { onClosed(); });
}

/// Whoever is taken away on the way neither arrives nor closes.
void PopupView::onRemoveFromStage()
{
    View::onRemoveFromStage();
    engine::FrameClock::ins().removeTweens(*moved);
}

/// Where the popup begins or ends its way. It is out of place until it has arrived again.
Point PopupView::farEndOf(const Movement& movement)
{
    if (std::exchange(isInPlace, false))
    {
        place = {moved->x(), moved->y()};
    }
    const Point middle{static_cast<float>(stageW) / 2, static_cast<float>(stageH) / 2};
    const float towardsMiddle = 1 - movement.scale;
    return {place.x + movement.away.x + (middle.x - place.x) * towardsMiddle,
            place.y + movement.away.y + (middle.y - place.y) * towardsMiddle};
}

DisplayObject* PopupView::hitTest(Point local)
{
    DisplayObject* const hit = View::hitTest(local);
    return hit || !isModal ? hit : this;
}
