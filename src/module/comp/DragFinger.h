#pragma once

#include "module/comp/SoleTouch.h"

#include <algorithm>
#include <optional>

/// The finger that drags a widget. It has come down alone, waits while others are down, and ends the drag
/// when it lifts, whoever else is still there.
class DragFinger
{
public:
    /// What it has just done; null when the widget has nothing to do.
    const Touch* follow(const TouchEvent& event)
    {
        const Touch* const sole = soleTouch(event);
        if (sole && sole->phase == TouchPhase::began)
        {
            id = sole->id;
            return sole;
        }
        const auto own = std::ranges::find(event.touches, id, &Touch::id);
        if (own == event.touches.end() || (!sole && own->phase != TouchPhase::ended))
        {
            return nullptr;
        }
        if (own->phase == TouchPhase::ended)
        {
            id.reset();
        }
        return &*own;
    }

private:
    std::optional<int> id;
};
