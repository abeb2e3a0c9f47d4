#include "module/comp/TouchBeside.h"

#include "module/actionClip/LoadingMCWaiting.h"
#include "module/comp/SoleTouch.h"

bool isTouchedBeside(const TouchEvent& event, const DisplayObject& part)
{
    return soleTouch(event, TouchPhase::began) && !event.on(part) && !event.on(LoadingMCWaiting::ins());
}
