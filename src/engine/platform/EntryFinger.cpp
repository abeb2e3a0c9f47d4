#include "engine/platform/EntryFinger.h"

#include "engine/platform/EntryBox.h"
#include "engine/platform/MainLoop.h"
#include "engine/platform/MemoryTextEntry.h"

#include <algorithm>
#include <cmath>

namespace engine
{

namespace
{
constexpr float dragThreshold = 5;
constexpr float sameSpot = 20;
constexpr int secondTapMilliseconds = 400;
constexpr int selectingMilliseconds = 50;
constexpr int throwMilliseconds = 100; // A finger that rests longer doesn't throw the text.
} // namespace

EntryFinger::EntryFinger(MemoryTextEntry& textEntry, EntryBox& entryBox)
    : entry(textEntry), box(entryBox), tapTime(-secondTapMilliseconds),
      selecting(selectingMilliseconds, [this] { select(); })
{
}

void EntryFinger::onTouch(const Touch& touch)
{
    finger = touch.position;
    switch (touch.phase)
    {
    case TouchPhase::began:
        press();
        break;
    case TouchPhase::moved:
        move(touch);
        break;
    case TouchPhase::ended:
        release();
        break;
    case TouchPhase::stationary:
        break;
    }
}

void EntryFinger::press()
{
    box.stop();
    const std::int64_t now = MainLoop::ins().milliseconds();
    const bool isSecond = now - tapTime < secondTapMilliseconds && finger.distanceTo(start) < sameSpot;
    gesture = isSecond ? Gesture::secondTap : Gesture::tap;
    start = finger;
    tapTime = now;
    if (isSecond)
    {
        entry.selectWord(box.gapAt(finger));
    }
}

void EntryFinger::move(const Touch& touch)
{
    const bool isTap = gesture == Gesture::tap || gesture == Gesture::secondTap;
    if (isTap && finger.distanceTo(start) > dragThreshold)
    {
        beginDrag(touch);
    }
    else if (gesture == Gesture::scroll)
    {
        scroll(touch.position.y - touch.previousPosition.y);
    }
    else if (gesture == Gesture::select)
    {
        select();
    }
}

void EntryFinger::beginDrag(const Touch& touch)
{
    const bool goesAcross = std::abs(finger.y - start.y) > std::abs(finger.x - start.x);
    if (gesture == Gesture::tap && goesAcross && box.canScroll() && touch.id != Touch::mouse)
    {
        gesture = Gesture::scroll;
        return;
    }
    if (gesture == Gesture::tap)
    {
        entry.placeCaret(box.gapAt(start)); // After a second tap the word stays selected.
    }
    gesture = Gesture::select;
    selecting.start();
    select();
}

void EntryFinger::scroll(float way)
{
    const std::int64_t now = MainLoop::ins().milliseconds();
    const auto milliseconds = static_cast<float>(std::max<std::int64_t>(now - scrollTime, 1));
    scrollSpeed = (scrollSpeed + way * 1000 / milliseconds) / 2; // Fingers don't move evenly.
    scrollTime = now;
    box.scroll(way);
}

void EntryFinger::select()
{
    entry.placeCaret(box.gapAt(finger), true);
}

void EntryFinger::release()
{
    selecting.stop();
    if (gesture == Gesture::tap)
    {
        entry.placeCaret(box.gapAt(finger));
    }
    else if (gesture == Gesture::scroll && MainLoop::ins().milliseconds() - scrollTime < throwMilliseconds)
    {
        box.glide(scrollSpeed);
    }
}

} // namespace engine
