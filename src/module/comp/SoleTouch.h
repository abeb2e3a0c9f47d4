#pragma once

#include "core/view/Display.h"

/// The one finger on the screen, or null: with several fingers down, the widgets wait.
inline const Touch* soleTouch(const TouchEvent& event)
{
    return event.touches.size() == 1 ? &event.touches.front() : nullptr;
}

/// The same, if it has just come to this phase.
inline const Touch* soleTouch(const TouchEvent& event, TouchPhase phase)
{
    const Touch* const touch = soleTouch(event);
    return touch && touch->phase == phase ? touch : nullptr;
}
