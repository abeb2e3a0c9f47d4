#pragma once

#include "server/battle/Battle.h"
#include "server/world/World.h"

namespace practice
{

/// An army before it leaves.
struct Company
{
    battle::Troops troops{};
    Hero* leader = nullptr;
    bool hasEnsign = false;
};

/// What the way to a cell takes.
struct Travel
{
    int seconds = 0; ///< For one way.
    int food = 0;    ///< For both.
    int load = 0;    ///< The most that the army can carry.
};

Travel planTravel(const World& world, const Lord& lord, const City& city, int target, const Company& company);

/// The most that an army can carry.
int loadOf(const Lord& lord, const City& city, const battle::Troops& troops, const Hero* leader);

} // namespace practice
