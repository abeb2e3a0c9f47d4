/*
 * Turns touches, hovering and the space key into button states and clicks. A press begins in
 * onTouch or onKeyDown with startPress and ends with endPress, either followed by a click or
 * through giveUp. States go through setMouseState, which asks for a redraw only on a change, or
 * just stores the state while it is locked. A toggle listens to one of its own events, mouseDown
 * at first, and flip answers it with "change".
 */
#include "uicomponents/AbstractButton.h"

#include "engine/display/Stage.h"

#include <cmath>
#include <utility>

using engine::Key;
using engine::TouchPhase;
namespace UiEvent = engine::UiEvent;

namespace ui
{

namespace
{

constexpr float disabledAlpha = 0.5F;
constexpr float farthestTap = 10; ///< Points; who goes further is dragging something.

} // namespace

void AbstractButton::configUI()
{
    addEventListener(UiEvent::touch, this, &AbstractButton::onTouch);
    addEventListener(UiEvent::rollOver, this, &AbstractButton::onRollOver);
    addEventListener(UiEvent::rollOut, this, &AbstractButton::onRollOut);
    addEventListener(UiEvent::keyDown, this, &AbstractButton::onKeyDown);
    addEventListener(UiEvent::keyUp, this, &AbstractButton::onKeyUp);
    addEventListener(UiEvent::focusOut, this, &AbstractButton::giveUp);
    invalidate(STATE);
}

void AbstractButton::onStageChanged(bool isOnStage)
{
    Component::onStageChanged(isOnStage);
    if (isOnStage)
    {
        stage()->watchMouse();
        stage()->addEventListener(UiEvent::deactivate, this, &AbstractButton::giveUp);
    }
    else
    {
        // Without this, a button removed in mid-press would still count as held when it comes
        // back.
        giveUp();
    }
}

engine::DisplayObject* AbstractButton::hitTest(engine::Point local)
{
    // Returning the button itself keeps its children, such as a label, from becoming the target of
    // the touch.
    return isVisible() && isTouchable() && ownBounds().contains(local) ? this : nullptr;
}

void AbstractButton::setMouseState(MouseState state)
{
    if (lockedState)
    {
        lockedState = state;
    }
    else if (std::exchange(shownState, state) != state)
    {
        invalidate(STATE);
    }
}

void AbstractButton::setMouseStateLocked(bool isLocked)
{
    if (isLocked && !lockedState)
    {
        lockedState = shownState;
    }
    else if (!isLocked && lockedState)
    {
        // The exchange empties lockedState before setMouseState runs, so the remembered state is
        // now shown instead of being stored again.
        setMouseState(*std::exchange(lockedState, std::nullopt));
    }
}

void AbstractButton::setEnabled(bool isEnabledNow)
{
    Component::setEnabled(isEnabledNow);
    setAlpha(isEnabledNow ? 1 : disabledAlpha);
    if (!isEnabledNow)
    {
        // This must come before the disabled state is set, because giving up a press sets the
        // state to up.
        giveUp();
        setMouseState(MouseState::disenabled);
    }
    else if (latestState() == MouseState::disenabled)
    {
        setMouseState(MouseState::up);
    }
}

void AbstractButton::onTouch(const engine::TouchEvent& event)
{
    const engine::Touch* const touch = event.on(*this);
    if (!touch || !isEnabled())
    {
        return;
    }
    if (touch->phase == TouchPhase::began)
    {
        pressPlace = touch->position;
        touchesInside = true;
        setMouseState(MouseState::down);
        startPress();
        dispatchEvent(MOUSE_DOWN);
        return;
    }
    const engine::Point way = touch->position - pressPlace;
    // Leaving the bounds or moving too far from where the press began cancels it for good; coming
    // back doesn't revive it. A way of 6 and 8 is exactly 10 and still a tap, 6 and 9 is about
    // 10.8 and is not.
    if (touchesInside &&
        (!ownBounds().contains(touch->positionIn(*this)) || std::hypot(way.x, way.y) > farthestTap))
    {
        giveUp();
    }
    // The flag is cleared before the handlers run, so they no longer see this touch as holding the
    // button. After giveUp it is already false, and no click follows.
    if (touch->phase == TouchPhase::ended && std::exchange(touchesInside, false))
    {
        endPress();
        // The mouse still rests on the button after its release, but a lifted finger doesn't.
        setMouseState(touch->id == engine::Touch::mouse ? MouseState::over : MouseState::up);
        click();
    }
}

void AbstractButton::onRollOver()
{
    if (isEnabled())
    {
        setMouseState(MouseState::over);
    }
}

void AbstractButton::onRollOut()
{
    if (isEnabled())
    {
        setMouseState(MouseState::up);
    }
}

void AbstractButton::onKeyDown(const engine::KeyEvent& key)
{
    // Holding the key sends repeated events; they must not start further presses or overwrite
    // beforeKey with the down state.
    if (key.key == Key::space && !key.isRepeated && !isKeyHeld && isWithinReach())
    {
        isKeyHeld = true;
        beforeKey = latestState();
        setMouseState(MouseState::down);
        startPress();
    }
}

void AbstractButton::onKeyUp(const engine::KeyEvent& key)
{
    if (key.key == Key::space && std::exchange(isKeyHeld, false))
    {
        setMouseState(beforeKey);
        endPress();
        click();
    }
}

void AbstractButton::giveUp()
{
    // Does nothing without a press, so it may be called freely. Clearing both flags also keeps a
    // later release of the finger or key from clicking.
    if (isHeld())
    {
        touchesInside = false;
        isKeyHeld = false;
        setMouseState(MouseState::up);
        endPress();
    }
}

void AbstractButton::click()
{
    dispatchEvent(UiEvent::triggered, {}, true);
}

void AbstractButton::buttonDown()
{
    dispatchEvent(PRESS);
}

void AbstractButton::setToggle(bool isToggle)
{
    if (!isToggle)
    {
        setSelected(false);
        removeEventListener(flippingEvent, this, &AbstractButton::flip);
    }
    toggles = isToggle;
    if (toggles)
    {
        addEventListener(flippingEvent, this, &AbstractButton::flip);
    }
    invalidate(STATE);
}

void AbstractButton::setSelectedEvent(std::string type)
{
    // The listener has to go while flippingEvent still holds the old name; otherwise both events
    // would flip the toggle.
    removeEventListener(flippingEvent, this, &AbstractButton::flip);
    flippingEvent = std::move(type);
    if (toggles)
    {
        addEventListener(flippingEvent, this, &AbstractButton::flip);
    }
}

void AbstractButton::setSelected(bool isSelectedNow)
{
    // The value is stored even for a plain button, though isSelected reports it only for a toggle.
    // No "change" is sent from here, only from flip.
    if (std::exchange(selected, isSelectedNow) != isSelectedNow && toggles)
    {
        invalidate(STATE);
    }
}

void AbstractButton::flip()
{
    setSelected(!selected);
    dispatchEvent(UiEvent::change, {}, true);
}

} // namespace ui
