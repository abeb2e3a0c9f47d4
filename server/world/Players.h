#pragma once

#include "server/world/World.h"

namespace practice
{

/// Visits each lord whom somebody plays.
template<class Visit>
void forEachPlayer(World& world, Visit visit)
{
    for (auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            break; // They come after the players.
        }
        visit(lord);
    }
}

/// When a game day begins, see dayOf.
constexpr std::int64_t beginOfDay(std::int64_t day)
{
    constexpr std::int64_t hour = 3600;
    return day * 24 * hour + 8 * hour;
}

} // namespace practice
