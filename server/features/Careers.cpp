/*
 * Lets neighbours develop as if somebody played them. Their figures grow by the hour:
 * startNeighbour notes the beginnings, and advance adds what has been gained since the last count,
 * called from turn once an hour. Heroes and equipment of neighbours are not stored but drawn anew
 * at each call from a Fate made of the lord's id, with levels that rise with the age of the zone.
 * For players both functions return what the lord really has.
 */
#include "server/features/Careers.h"

#include "conf/GameDefine.h"
#include "config/TreaConfig.h"
#include "config/UserRank.h"
#include "server/features/Heroes.h"
#include "server/features/alliances/Alliance.h"
#include "server/world/Fate.h"

#include <algorithm>
#include <array>
#include <limits>

namespace practice
{

namespace
{

constexpr int hour = 3600;
constexpr int hoursInDay = 24;

/// What grows.
constexpr std::array figures{&Lord::prestige, &Lord::coins, &Lord::attack, &Lord::defense};

/// How far a neighbour has come.
struct Career
{
    int hours = 0; ///< Since the zone began, as far as they count in the figures.
    std::array<int, figures.size()> beginnings{}; ///< The figures at that time.

    SAVED_FIELDS(Career, hours, beginnings)
};

/// Until when all careers have been followed.
struct Careers
{
    std::int64_t hour = 0;

    SAVED_FIELDS(Careers, hour)
};

int hoursSinceBeginning(const World& world, const Lord& lord)
{
    // Both times are cut to whole hours before subtracting, so the count changes at the same
    // moment as the hour that turn compares.
    return static_cast<int>(world.now / hour - foundingTime(world, zoneOf(lord.id)) / hour);
}

/// What a figure has gained after so many hours. It needs nothing but its beginning, so a neighbour whom the
/// world file doesn't know gets there at once.
std::int64_t gain(const Lord& lord, std::size_t figure, int hours)
{
    constexpr int mostPermilleADay = 30;
    const int pace = Fate{lord.id, static_cast<std::int64_t>(figure)}.pick(0, mostPermilleADay);
    const std::int64_t beginning = lord.states.get<Career>().beginnings[figure];
    // Growth is linear from the beginning, not compounded: 1000 at a pace of 24 gains 1000 * 24 *
    // 50 / 24000 = 50 in 50 hours. Dividing last keeps small figures from losing their gain to
    // rounding.
    return beginning * pace * hours / (hoursInDay * 1000);
}

void advance(const World& world, Lord& lord)
{
    constexpr std::int64_t most = 2'000'000'000;
    int& counted = lord.states.get<Career>().hours;
    const int hours = hoursSinceBeginning(world, lord);
    for (std::size_t i = 0; i < figures.size(); ++i)
    {
        int& figure = lord.*figures[i];
        // Adds the difference of two totals, so whatever else has changed the figure is kept and
        // rounding doesn't pile up over the hours. The limit keeps the sum within an int.
        figure = static_cast<int>(std::min(figure + gain(lord, i, hours) - gain(lord, i, counted), most));
    }
    counted = hours;
    // Follows the prestige just raised, so it comes after the loop.
    lord.level = UserRank::findByPrestige(lord.prestige)->rank;
}

void startNeighbour(World& world, Lord& lord)
{
    Fate fate{lord.id, middlingStrength};
    for (int Lord::*const strength : {&Lord::attack, &Lord::defense})
    {
        const int factor = fate.pick(1, 100);
        // Two draws from 1 to 100 make a ratio, so the strength lies between a hundredth and a
        // hundred times the middling one, but never below 1.
        lord.*strength = std::max(middlingStrength * factor / fate.pick(1, 100), 1);
    }
    Career& career = lord.states.get<Career>();
    // Must come after the strengths are set and before advance, which needs the beginnings to add
    // the hours since the zone was founded.
    std::ranges::transform(figures, career.beginnings.begin(), [&lord](auto figure) { return lord.*figure; });
    advance(world, lord);
}

void turn(World& world)
{
    std::int64_t& followed = world.states.get<Careers>().hour;
    // Hours that were missed need no loop, since advance works with the total and catches up in
    // one step.
    if (followed == world.now / hour)
    {
        return;
    }
    followed = world.now / hour;
    for (auto lord = world.lords.lower_bound(firstNeighbour); lord != world.lords.end(); ++lord)
    {
        advance(world, lord->second);
    }
}

/// Everything of a neighbour's has a number of its own, far above those of players.
int idOf(const Lord& neighbour, int index)
{
    constexpr int firstId = 1'500'000'000;
    // Leaves ten numbers for each neighbour, so index must stay from 0 to 9: the fourth
    // neighbour's index 2 gives 1,500,000,032.
    return firstId + (neighbour.id - firstNeighbour) * 10 + index;
}

/// One level more every few days.
int levelAfter(const World& world, const Lord& lord, int beginning, int daysForLevel)
{
    // With a beginning of 10, 240 hours and 4 days for a level, 10 days give 2 more levels, so 12.
    return beginning + hoursSinceBeginning(world, lord) / hoursInDay / daysForLevel;
}

} // namespace

std::vector<Hero> heroesOf(const World& world, const Lord& lord)
{
    if (!isNeighbour(lord.id))
    {
        return lord.heroes;
    }
    static const std::vector<const ShardInfo*> all = knownHeroes({2, 8});
    // The draws below follow one another, so a new one in between would give existing neighbours
    // other heroes.
    Fate fate{lord.id, GameDefine::maxHeroLevel};
    std::vector<Hero> heroes;
    for (int index = fate.pick(1, 4); index > 0; --index)
    {
        const ShardInfo& known = *fate.choose(all);
        // The product of two draws favours low levels: 50 and 50 give 25.
        const int beginning = fate.pick(1, 100) * fate.pick(1, 100) / 100;
        const int level = levelAfter(world, lord, beginning, fate.pick(1, 9));
        heroes.push_back(makeHero(known, {.id = idOf(lord, index),
                                          .level = std::clamp(level, 1, GameDefine::maxHeroLevel),
                                          .talent = fate.pick(1, mostTalent)}));
        heroes.back().flexibility += fate.pick(0, 40); // What nobody teaches.
    }
    return heroes;
}

std::vector<Equipment> equipmentOf(const World& world, const Lord& lord)
{
    if (!isNeighbour(lord.id))
    {
        return lord.equipment;
    }
    constexpr int highest = 19;
    Fate fate{lord.id, highest};
    std::vector<Equipment> equipment;
    for (int index = fate.pick(2, 6); index > 0; --index)
    {
        const int piece = fate.choose(TreaConfig::ShopTreaMap().keys());
        const int beginning = fate.pick(0, 12);
        const int level = levelAfter(world, lord, beginning, fate.pick(3, 30));
        // Old zones would pass the highest level in time, so it is cut off here.
        equipment.push_back({.id = idOf(lord, index), .configId = piece, .level = std::min(level, highest)});
    }
    return equipment;
}

Feature careers()
{
    return {.name = "careers", .startNeighbour = startNeighbour, .turn = turn};
}

} // namespace practice
