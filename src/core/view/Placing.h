#pragma once

#include "core/view/Display.h"

/// Puts an object into the middle of another one that has the same parent.
inline void centerOn(DisplayObject& object, const DisplayObject& ground)
{
    object.setPosition(ground.x() + (ground.width() - object.width()) / 2,
                       ground.y() + (ground.height() - object.height()) / 2);
}
