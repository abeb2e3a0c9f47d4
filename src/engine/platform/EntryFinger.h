#pragma once

#include "engine/display/Touch.h"
#include "engine/platform/Timer.h"

#include <cstdint>

namespace engine
{

class EntryBox;
class MemoryTextEntry;

/// What a finger does on an open entry. A tap places the caret and a second one selects the word. A drag
/// selects, too, but a finger that goes up or down scrolls a long text.
class EntryFinger
{
public:
    EntryFinger(MemoryTextEntry& entry, EntryBox& box);

    void onTouch(const Touch& touch);

private:
    enum class Gesture
    {
        tap,
        secondTap,
        select,
        scroll
    };

    void press();
    void move(const Touch& touch);
    void beginDrag(const Touch& touch);
    void scroll(float way);
    void select();
    void release();

    MemoryTextEntry& entry;
    EntryBox& box;
    Gesture gesture = Gesture::tap;
    Point finger;
    Point start;
    std::int64_t tapTime;
    std::int64_t scrollTime = 0;
    float scrollSpeed = 0; ///< Points a second.
    Timer selecting;       ///< Goes on while the finger rests beyond the edge.
};

} // namespace engine
