#include "engine/display/Stage.h"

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
        DisplayObject* const target = hitTest(position);
        fingers.push_back({{id, phase, position, position, target}, target->shared_from_this()});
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

void Stage::report(const Finger& finger)
{
    const std::shared_ptr<DisplayObject> target = finger.target;
    TouchEvent event;
    for (const Finger& each : fingers)
    {
        event.touches.push_back(each.touch);
    }
    // Who has left the stage hears no more of the finger that it was touched with.
    DisplayObject& listener = target->isOnStage() ? *target : *this;
    listener.dispatchEvent(UiEvent::touch, Payload(event), true);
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

void Stage::beginFrame(double seconds)
{
    restFingers();
    dispatchEvent(UiEvent::enterFrame, Payload(seconds));
}

} // namespace engine
