#pragma once

#include "server/features/challenges/Challenger.h"

namespace practice
{

/// Somebody's way up the tower. The soldiers stay in the city's counts: whoever loses interest just leaves,
/// and nobody would tell us to bring them home.
struct TowerClimb
{
    int hero = 0; ///< 0: nobody is in the tower.
    battle::Troops troops{};
    int layer = 0; ///< The last one that was won.
    bool hasFought = false;
    std::int64_t startTime = 0;
    int fallen = 0;

    SAVED_FIELDS(TowerClimb, hero, troops, layer, hasFought, startTime, fallen)
};

/// The best that a lord has done.
struct TowerRecord
{
    int layer = 0;
    int seconds = 0; ///< From the start of the climb.
    std::int64_t time = 0;
    int fallen = 0;

    SAVED_FIELDS(TowerRecord, layer, seconds, time, fallen)
};

struct Tower
{
    static constexpr Allowance allowance{.free = 2, .paid = 3};

    TowerClimb climb;
    TowerRecord record;
    Attempts attempts;

    SAVED_FIELDS(Tower, climb, record, attempts)
};

/// The tower: a battle on each layer, and a ranking of those who got furthest.
Feature tower();

} // namespace practice
