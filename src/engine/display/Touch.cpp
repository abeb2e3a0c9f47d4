#include "engine/display/Touch.h"

#include "engine/display/DisplayObject.h"

#include <algorithm>

namespace engine
{

Point Touch::positionIn(const DisplayObject& space) const
{
    return space.toLocal(position);
}

const Touch* TouchEvent::on(const DisplayObject& object) const
{
    const auto touch = std::ranges::find_if(touches, [&object](const Touch& each)
                                            { return each.target && each.target->isInside(object); });
    return touch == touches.end() ? nullptr : &*touch;
}

const Touch* TouchEvent::on(const DisplayObject& object, TouchPhase phase) const
{
    const auto touch =
        std::ranges::find_if(touches, [&object, phase](const Touch& each)
                             { return each.phase == phase && each.target && each.target->isInside(object); });
    return touch == touches.end() ? nullptr : &*touch;
}

} // namespace engine
