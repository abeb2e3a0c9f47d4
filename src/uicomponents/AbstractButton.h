#pragma once

#include "engine/display/Keys.h"
#include "engine/display/Touch.h"
#include "uicomponents/Component.h"

namespace ui
{

class ButtonGroup;

enum class MouseState
{
    up,
    over,
    down,
    disenabled
};

/// Base of what can be pressed. A click is the bubbling "triggered", as of every other button. A toggle is
/// selected and deselected, and tells so with "change".
class AbstractButton : public Component
{
public:
    static constexpr std::string_view PRESS = "press";
    static constexpr std::string_view MOUSE_DOWN =
        "mouseDown"; ///< A finger or the mouse has come down on it.

    void setMouseState(MouseState state);
    MouseState mouseState() const { return shownState; }

    /// While it is locked, the last state is only remembered.
    void setMouseStateLocked(bool isLocked);
    bool isMouseStateLocked() const { return lockedState.has_value(); }

    void setEnabled(bool isEnabledNow) override;
    bool takesKeys() const override { return true; }

    bool isToggle() const { return toggles; }
    void setToggle(bool isToggle);
    bool isSelected() const { return toggles && selected; }
    void setSelected(bool isSelectedNow);

    /// Which of its own events flips a toggle. In a scrolling list take UiEvent::triggered: there a finger
    /// that drags the list has pressed a row, but not tapped it.
    void setSelectedEvent(std::string type);
    const std::string& selectedEvent() const { return flippingEvent; }

    const std::shared_ptr<ButtonGroup>& group() const { return ownGroup; }
    void setGroup(std::shared_ptr<ButtonGroup> group) { ownGroup = std::move(group); }

    void click();

    /// A button is hit as a whole, also where it is see-through.
    DisplayObject* hitTest(engine::Point local) override;

protected:
    void configUI() override;
    void onStageChanged(bool isOnStage) override;

    virtual void startPress() {}
    virtual void endPress() {}

    /// Sends "press".
    void buttonDown();

    /// Whether a finger, the mouse or a key is holding it.
    bool isHeld() const { return touchesInside || isKeyHeld; }

    /// Ends a press that can't become a click any more.
    void giveUp();

private:
    void onTouch(const engine::TouchEvent& event);
    void onRollOver();
    void onRollOut();
    void onKeyDown(const engine::KeyEvent& key);
    void onKeyUp(const engine::KeyEvent& key);
    void flip();

    /// Also when it isn't shown yet.
    MouseState latestState() const { return lockedState.value_or(shownState); }

    MouseState shownState = MouseState::up;
    std::optional<MouseState> lockedState; ///< What to show when it is unlocked.
    MouseState beforeKey = MouseState::up;
    engine::Point pressPlace;
    bool touchesInside = false;
    bool isKeyHeld = false;
    bool toggles = false;
    bool selected = false;
    std::string flippingEvent{MOUSE_DOWN};
    std::shared_ptr<ButtonGroup> ownGroup;
};

} // namespace ui
