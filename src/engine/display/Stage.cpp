#include "engine/display/Stage.h"

#include "engine/platform/MainLoop.h"

#include <algorithm>

namespace engine
{

Stage::Stage(float width, float height) : size{width, height}
{
}

void Stage::onMade()
{
    changeStage(this);
}

DisplayObject* Stage::hitTest(Point local)
{
    DisplayObject* const hit = Container::hitTest(local);
    return hit ? hit : this;
}

Stage::Line Stage::lineAt(Point position)
{
    Line line;
    for (DisplayObject* object = hitTest(position); object != this; object = object->parent())
    {
        line.push_back(object->shared_from_this());
    }
    return line;
}

void Stage::touch(int id, TouchPhase phase, Point position)
{
    restFingers();
    auto finger = std::ranges::find(fingers, id, [](const Finger& each) { return each.touch.id; });
    if (phase == TouchPhase::began)
    {
        if (finger != fingers.end())
        {
            fingers.erase(finger); // Its end got lost, perhaps while the app was in the background.
        }
        firstFingerCame = fingers.empty() ? MainLoop::ins().milliseconds() : firstFingerCame;
        fingers.push_back({{id, phase, position, position}, lineAt(position)});
        finger = std::prev(fingers.end());
    }
    else if (finger == fingers.end())
    {
        return;
    }
    Touch& touch = finger->touch;
    touch.phase = phase;
    touch.previousPosition = std::exchange(touch.position, position);
    report(*finger);
    if (phase == TouchPhase::ended)
    {
        std::erase_if(fingers, [id](const Finger& each) { return each.touch.id == id; });
    }
}

bool Stage::isTapUnderWay() const
{
    constexpr int longestMilliseconds = 500;
    return !fingers.empty() && MainLoop::ins().milliseconds() - firstFingerCame < longestMilliseconds;
}

void Stage::report(const Finger& finger)
{
    TouchEvent event;
    for (Finger& each : fingers)
    {
        std::erase_if(each.line, [](const auto& object) { return !object->isOnStage(); });
        each.touch.target = each.line.empty() ? this : each.line.front().get();
        event.touches.push_back(each.touch);
    }
    finger.touch.target->dispatchEvent(UiEvent::touch, Payload(event), true);
}

/// What a finger did has been told once; from then on it rests.
void Stage::restFingers()
{
    for (Finger& finger : fingers)
    {
        finger.touch.phase = TouchPhase::stationary;
        finger.touch.previousPosition = finger.touch.position;
    }
}

void Stage::hover(Point position)
{
    if (!isMouseWatched)
    {
        return;
    }
    const Line now = lineAt(position);
    const Line before = std::exchange(hovered, now);
    const auto tell = [](const auto& objects, const auto& except, std::string_view type)
    {
        for (const auto& object : objects)
        {
            if (std::ranges::find(except, object) == except.end())
            {
                object->dispatchEvent(type);
            }
        }
    };
    tell(before, now, UiEvent::rollOut);
    tell(now, before, UiEvent::rollOver);
}

void Stage::setFocus(DisplayObject* object)
{
    if (object == focused.get())
    {
        return;
    }
    const auto before = std::exchange(focused, object ? object->shared_from_this() : nullptr);
    if (before)
    {
        before->dispatchEvent(UiEvent::focusOut, {}, true);
    }
    if (object && focused.get() == object) // Nobody has taken it meanwhile.
    {
        object->dispatchEvent(UiEvent::focusIn, {}, true);
    }
}

void Stage::pressKey(const KeyEvent& key)
{
    sendKey(UiEvent::keyDown, key);
}

void Stage::releaseKey(const KeyEvent& key)
{
    sendKey(UiEvent::keyUp, key);
}

void Stage::sendKey(std::string_view type, const KeyEvent& key)
{
    const std::shared_ptr<DisplayObject> listener = focused ? focused : shared_from_this();
    listener->dispatchEvent(type, Payload(key), true);
}

void Stage::requestRenderNotice()
{
    isNoticeWanted = true;
    requestFrame();
}

void Stage::prepareFrame()
{
    if (std::exchange(isNoticeWanted, false))
    {
        dispatchEvent(UiEvent::render);
    }
}

void Stage::beginFrame(double seconds)
{
    restFingers();
    dispatchEvent(UiEvent::enterFrame, Payload(seconds));
}

} // namespace engine
