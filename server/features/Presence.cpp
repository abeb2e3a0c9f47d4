#include "server/features/Presence.h"

#include "server/features/Neighbours.h"
#include "server/features/alliances/Alliance.h"
#include "server/world/Fate.h"

namespace practice
{

namespace
{

constexpr int hour = 3600;
constexpr int day = 24 * hour;

/// When a player has signed in.
struct Presence
{
    std::int64_t lastLogin = 0;

    SAVED_FIELDS(Presence, lastLogin)
};

void afterDeed(World& world, Lord& lord, Deed deed)
{
    if (deed == Deed::login)
    {
        lord.states.get<Presence>().lastLogin = world.now;
    }
}

/// For how many days a neighbour had been away when the alliances were founded; 0 for most, who still come.
int daysAway(int lordId)
{
    constexpr std::array missed{11, 17}; // Luitgard and Sieglinde of Oakshield are looked for everywhere.
    for (const int number : missed)
    {
        if (lordId == neighbourId(zoneOf(lordId), number))
        {
            return 8;
        }
    }
    Fate fate{lordId};
    return lordId >= neighbourId(0, acquaintanceCount) && fate.pick(0, 4) == 0 ? fate.pick(1, 25) : 0;
}

bool isAwake(int lordId, std::int64_t hours)
{
    return daysAway(lordId) == 0 && Fate{lordId, hours}.pick(0, 1) == 1;
}

} // namespace

bool isOnline(const World& world, const Lord& lord)
{
    return isNeighbour(lord.id) ? isAwake(lord.id, world.now / hour) : world.playing.contains(lord.id);
}

std::int64_t lastLoginOf(const World& world, const Lord& lord)
{
    if (!isNeighbour(lord.id))
    {
        return lord.states.get<Presence>().lastLogin;
    }
    if (const int days = daysAway(lord.id))
    {
        return foundingTime(world, zoneOf(lord.id)) - days * day;
    }
    std::int64_t hours = world.now / hour;
    while (!isAwake(lord.id, hours))
    {
        --hours;
    }
    return hours * hour;
}

Feature presence()
{
    return {.name = "presence", .afterDeed = afterDeed};
}

} // namespace practice
