#pragma once

#include "server/Feature.h"

namespace practice
{

/// Which box is next today; 4: none.
void setOnlineBox(World& world, Lord& lord, int box);

/// Four boxes a day, which open while a lord plays. The game itself counts the time.
Feature onlineBoxes();

} // namespace practice
