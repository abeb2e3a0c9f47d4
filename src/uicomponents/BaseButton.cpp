/*
 * Adds a skin with frames, a content child and auto-repeat to the abstract button. startPress
 * sends "press" once and, with autoRepeat, starts the timer; onTick then repeats it until endPress
 * resets the timer.
 */
#include "uicomponents/BaseButton.h"

#include "uicomponents/FrameSkin.h"

namespace ui
{

namespace
{

constexpr int firstRepeat = 400; ///< Milliseconds.
constexpr int nextRepeat = 35;

} // namespace

BaseButton::BaseButton() : pressTimer(firstRepeat, [this] { onTick(); })
{
}

void BaseButton::setTarget(std::shared_ptr<DisplayObject> target)
{
    if (content)
    {
        content->removeFromParent();
    }
    content = std::move(target);
    if (content)
    {
        addChild(content);
    }
    invalidate(SIZE);
}

void BaseButton::drawBackground()
{
    constexpr int selectedFrames = 4;
    if (auto* const frames = dynamic_cast<FrameSkin*>(skin().get()))
    {
        // Frames count from 1: down is 2 in the enumeration and shows frame 3, or 7 when selected.
        // The order of MouseState must therefore match the skin.
        frames->showFrame(static_cast<int>(mouseState()) + 1 + (isSelected() ? selectedFrames : 0));
    }
}

void BaseButton::drawLayout()
{
    if (content && (hasSize() || skin()))
    {
        // A size set on the button goes before the skin's own; with neither, the content keeps its
        // size.
        const engine::Point room = hasSize() ? size() : engine::Point{skin()->width(), skin()->height()};
        content->setSize(room.x, room.y);
    }
    AbstractButton::drawLayout();
}

void BaseButton::startPress()
{
    if (autoRepeat)
    {
        pressTimer.setInterval(firstRepeat);
        pressTimer.start();
    }
    buttonDown();
}

void BaseButton::endPress()
{
    pressTimer.reset();
}

void BaseButton::onTick()
{
    if (!autoRepeat)
    {
        endPress(); // It can still become a click.
        return;
    }
    if (!isWithinReach())
    {
        giveUp(); // Hidden or covered while it was held.
        return;
    }
    // The first tick comes after 400 ms, the following ones every 35 ms.
    if (pressTimer.fired() == 1)
    {
        pressTimer.setInterval(nextRepeat);
    }
    buttonDown();
}

} // namespace ui
