/*
 * Checks orders before an army leaves. Each check stops at the first condition that fails, with a
 * refusal that tells the player why. The checks for cities build on each other, from any other
 * city to a foreign one to one that may be raided, and the later ones rely on the earlier having
 * made sure that somebody lives at the target.
 */
#include "server/features/marches/Targets.h"

#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/marches/CityRaids.h"
#include "server/game/Refusal.h"
#include "server/world/Camps.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <numeric>

namespace practice
{

void checkOtherCity(const Order& order)
{
    require(static_cast<bool>(order.residence()), Refusal::noCityThere);
    // The city that the army starts from is a residence too, so it needs a refusal of its own.
    require(order.target != order.city.grid, Refusal::unreachable);
}

void checkOwnCity(const Order& order)
{
    // Has to come first: without a city at the target there is no lord to compare.
    checkOtherCity(order);
    require(order.residence().lord == &order.lord, Refusal::cityOfAnotherLord);
}

void checkForeignCity(const Order& order)
{
    checkOtherCity(order);
    require(order.residence().lord != &order.lord, Refusal::ownCity);
}

void checkRaid(const Order& order)
{
    checkForeignCity(order);
    const Residence target = order.residence();
    require(!isAtPeace(*target.city), Refusal::cityAtPeace);
    const Bond bond = bondBetween(order.world, order.lord, *target.lord);
    require(bond != Bond::membership, Refusal::cityOfMember);
    require(bond != Bond::friendship, Refusal::cityOfFriends);
}

/// The hardest camps let only small armies come near.
void checkCamp(const Order& order)
{
    // The limits belong to the topmost levels. With 10 levels and 3 limits, say, the first hard
    // level is 8, and levels 8, 9 and 10 use the limits 0, 1 and 2.
    constexpr int firstHard = campLevels - static_cast<int>(GameDefine::MaxSoldiersLimited.size()) + 1;
    constexpr int mostKinds = 5;
    const int level = campAt(order.zone(), order.target);
    // A city on the cell takes precedence over a camp.
    require(level > 0 && !order.residence(), Refusal::noCampThere);
    if (level >= firstHard)
    {
        // Summed in 64 bits, since the counts together may exceed an int.
        require(std::accumulate(order.troops.begin(), order.troops.end(), std::int64_t(0)) <=
                    GameDefine::MaxSoldiersLimited.at(level - firstHard),
                Refusal::tooManySoldiers);
        require(std::ranges::count_if(order.troops, [](int count) { return count > 0; }) <= mostKinds,
                Refusal::tooManyKinds);
    }
}

void checkNewPlace(const Order& order)
{
    require(isFree(order.world, order.zone(), order.target), Refusal::placeTaken);
    std::size_t cities = order.lord.cities.size();
    for (const City& city : order.lord.cities)
    {
        // Founders under way take up room as well, even those already coming home in vain. With
        // room for 3, two cities and one such march leave no place for another.
        cities += std::ranges::count(city.states.get<Marches>().marches, Mission::foundCity, &March::mission);
    }
    require(cities < roomForCities(order.lord), Refusal::tooManyCities);
}

// The best bureau counts, not their sum: levels 2 and 4 give room for 5 cities.
std::size_t roomForCities(const Lord& lord)
{
    int level = 0;
    for (const City& city : lord.cities)
    {
        level = std::max(level, economy::levelOf(city, BuildingDefine::ExpansionBureau));
    }
    return level + 1;
}

} // namespace practice
