#pragma once

#include "engine/Geometry.h"

#include <vector>

namespace engine
{

class DisplayObject;

enum class TouchPhase
{
    began,
    moved,
    stationary,
    ended
};

/// One finger on the screen, or the mouse with its button down.
struct Touch
{
    static constexpr int mouse = 0;

    int id = mouse;
    TouchPhase phase = TouchPhase::began;
    Point position;                  ///< On the stage.
    Point previousPosition;          ///< Where it was at the last notice.
    DisplayObject* target = nullptr; ///< What the finger belongs to.

    Point positionIn(const DisplayObject& space) const;
};

/// Carried by UiEvent::touch: all fingers that are down or have just been lifted.
struct TouchEvent
{
    std::vector<Touch> touches;

    /// The first finger whose touch began on the object or inside it, in any phase or in the given one.
    const Touch* on(const DisplayObject& object) const;
    const Touch* on(const DisplayObject& object, TouchPhase phase) const;
};

} // namespace engine
