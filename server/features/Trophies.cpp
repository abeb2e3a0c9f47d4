/*
 * Works out what a camp has to offer and notes when one was plundered. Everything but the beaten
 * camps follows from zone, cell and level, so BeatenCamps is all that is saved.
 */
#include "server/features/Trophies.h"

#include "server/world/Camps.h"
#include "server/world/Fate.h"

namespace practice
{

namespace
{

/// The camps of a zone that were beaten, with when they have something again.
struct BeatenCamps
{
    std::map<int, std::int64_t> camps;

    SAVED_FIELDS(BeatenCamps, camps)
};

/// By their levels from 1. Others than the hardest have no materials for forging.
constexpr std::array<int, campLevels> trophies{
    wonCoins | wonResources,
    wonCoins | wonResources | wonItems,
    wonCoins | wonResources | wonItems,
    wonCoins | wonResources | wonGems,
    wonCoins | wonResources | wonGems | wonItems,
    wonCoins | wonItems,
    wonCoins | wonResources | wonItems,
    wonCoins | wonGems,
    wonCoins | wonResources | wonGems,
    wonCoins | wonGems | wonItems,
    wonCoins | wonMaterials,
    wonResources | wonMaterials,
    wonCoins | wonGems | wonMaterials,
    wonCoins | wonResources | wonItems | wonMaterials,
    wonCoins | wonResources | wonGems | wonItems | wonMaterials,
};

} // namespace

int trophiesAt(const World& world, int zone, int cell, int level)
{
    // The draw depends on the place and level alone, so one camp in twelve or so is poor for good.
    const bool isPoor = Fate{zone, cell, level}.pick(1, 12) == 1;
    const auto states = world.zones.find(zone);
    if (isPoor || states == world.zones.end())
    {
        return isPoor ? 0 : trophies.at(level - 1);
    }
    const auto& beaten = states->second.get<BeatenCamps>().camps;
    const auto camp = beaten.find(cell);
    // A camp counts as full from the very second noted. at throws for a level outside 1 to
    // campLevels.
    return camp != beaten.end() && camp->second > world.now ? 0 : trophies.at(level - 1);
}

void plunderCamp(World& world, int zone, int cell)
{
    constexpr int recoverySeconds = 3600;
    auto& beaten = world.zones[zone].get<BeatenCamps>().camps;
    // Recovered camps are dropped here, so the map holds little more than the last hour's.
    std::erase_if(beaten, [&world](const auto& camp) { return camp.second <= world.now; });
    beaten[cell] = world.now + recoverySeconds;
}

} // namespace practice
