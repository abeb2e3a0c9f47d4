#pragma once

#include "server/world/World.h"

namespace practice
{

/// What can be won in a camp, a bit for each kind.
enum Trophy
{
    wonCoins = 1,
    wonResources = 2,
    wonGems = 4,
    wonItems = 8,
    wonMaterials = 64 ///< For forging.
};

/// Most camps guard what their level promises, a few are poor, and those that were beaten have nothing for a
/// while.
int trophiesAt(const World& world, int zone, int cell, int level);

/// Somebody has taken everything.
void plunderCamp(World& world, int zone, int cell);

} // namespace practice
