#pragma once

#include "server/Feature.h"

namespace practice
{

/// Which challenges can be entered; 0: closed. The Training Battalion shares the furnace's door.
struct Doors
{
    int tower = 1;
    int furnace = 1;
    int tribe = 1;

    SAVED_FIELDS(Doors, tower, furnace, tribe)
};

/// Tells a lord's game which doors are open. It knows none before.
void showDoors(World& world, const Lord& lord);

/// What the operator may do to the tower, the furnace and the tribes.
Feature challenges();

} // namespace practice
