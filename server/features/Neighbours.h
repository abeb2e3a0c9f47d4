#pragma once

#include "server/world/World.h"

namespace practice
{

constexpr int zoneCount = 3;
constexpr int neighboursInZone = 200;
constexpr int acquaintanceCount = 20;

/// They are counted from 0. Everybody knows the first of them.
constexpr int neighbourId(int zone, int number)
{
    return firstNeighbour + number * 1000 + zone;
}

/// Fills the zones with lords that nobody plays, so that a new player isn't alone. They follow from their
/// zone and number, so world files need only those whom play has changed.
void inviteNeighbours(World& world);

} // namespace practice
