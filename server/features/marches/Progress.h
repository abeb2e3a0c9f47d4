#pragma once

#include "server/world/March.h"
#include "server/world/World.h"

namespace practice
{

/// Does all that armies do by themselves: they arrive, act at their targets and come home, each at its time.
void moveArmies(World& world);

/// When the next of them does.
std::int64_t nextMove(const World& world);

/// Before its time is over.
void turnBack(const World& world, Lord& lord, March& march);

} // namespace practice
