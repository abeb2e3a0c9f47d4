#include "engine/display/Button.h"

#include "engine/platform/MainLoop.h"

#include <algorithm>
#include <cstdint>
#include <optional>
#include <utility>

namespace engine
{

namespace
{
constexpr float reach = 25; // A finger may slide so far off the button before it gives up the press.
constexpr float pressedScale = 0.95F;

/// The last one that a button has answered.
struct Tap
{
    std::weak_ptr<const DisplayObject> button; ///< An address may be used again.
    Point place;
    std::int64_t moment;
};
std::optional<Tap> lastTap;

bool isPressedAgain = false; ///< The press that is under way came right behind the last tap.

bool followsTap(const Touch& touch)
{
    constexpr int milliseconds = 400;
    constexpr float sway = 30; // A finger doesn't come down at quite the same place.
    return lastTap && MainLoop::ins().milliseconds() - lastTap->moment < milliseconds &&
           touch.position.distanceTo(lastTap->place) < sway;
}
} // namespace

Button::Button(TexturePtr up, std::string caption, TexturePtr downPicture)
    : upState(std::move(up)), downState(std::move(downPicture)), content(make<Container>()),
      background(make<Image>(upState)), label(make<TextField>(background->width(), background->height()))
{
    content->addChild(background);
    content->addChild(label);
    addChild(content);
    label->setTouchable(false);
    label->setShrinkToFit(true);
    label->setText(std::move(caption));
    fitCaption();
    addEventListener(UiEvent::touch, this, &Button::onTouch);
}

void Button::setCaption(std::string caption)
{
    label->setText(std::move(caption));
}

void Button::setCaptionStyle(TextStyle style)
{
    label->setStyle(std::move(style));
}

void Button::setUpState(TexturePtr texture)
{
    upState = std::move(texture);
    showState(down);
    fitCaption();
}

/// The caption keeps off the button's sides.
void Button::fitCaption()
{
    constexpr float widestMargin = 12;
    const float width = background->width();
    const float margin = std::min(widestMargin, width * 0.07F);
    label->setSize(width - 2 * margin, background->height());
    label->setX(margin);
}

void Button::setDownState(TexturePtr texture)
{
    downState = std::move(texture);
    showState(down);
}

void Button::setEnabled(bool isEnabledNow)
{
    enabled = isEnabledNow;
    showEnabled();
    showState(false);
}

void Button::setDisabledAlpha(float alpha)
{
    disabledAlpha = alpha;
    showEnabled();
}

/// Disabled it is grey and pale, unless it is to look the same.
void Button::showEnabled()
{
    const bool looksEnabled = enabled || disabledAlpha == 1;
    content->setAlpha(enabled ? 1 : disabledAlpha);
    content->setSaturation(looksEnabled ? 0 : -1);
}

void Button::showState(bool pressed)
{
    down = pressed;
    background->setTexture(pressed && downState ? downState : upState);
    const float scale = pressed && !downState ? pressedScale : 1;
    const Rect size = content->ownBounds();
    content->setScale(scale);
    content->setPosition(size.width * (1 - scale) / 2, size.height * (1 - scale) / 2);
}

void Button::onStageChanged(bool)
{
    if (down)
    {
        showState(false); // The finger that is still on it belongs to what lies around it now.
    }
}

/// The second touch of a double tap is only heard by the button that heard the first: what a list or a dialog
/// has put there meanwhile wasn't meant.
void Button::onTouch(const TouchEvent& event)
{
    const Touch* const touch = event.on(*this);
    if (!enabled || !touch)
    {
        return;
    }
    if (touch->phase == TouchPhase::began)
    {
        isPressedAgain = followsTap(*touch);
        showState(!isPressedAgain || (!isOrder && lastTap->button.lock().get() == this));
    }
    else if (touch->phase == TouchPhase::moved && down)
    {
        const Rect area = bounds(nullptr);
        const Point finger = parent() ? touch->positionIn(*parent()) : touch->position;
        const Rect reachable{area.x - reach, area.y - reach, area.width + 2 * reach, area.height + 2 * reach};
        if (!reachable.contains(finger))
        {
            showState(false);
        }
    }
    else if (touch->phase == TouchPhase::ended && down)
    {
        showState(false);
        if (!isPressedAgain)
        {
            lastTap = Tap{weak_from_this(), touch->position, MainLoop::ins().milliseconds()};
        }
        dispatchEvent(UiEvent::triggered, {}, true);
    }
}

} // namespace engine
