/*
 * Adds up the points of lords and alliances and derives level, places and skill points from them.
 * The level is not stored but worked out from the points each time, so whatever depends on it
 * follows at once. What an alliance gains, by flags or by its members' deeds, also goes into its
 * journal.
 */
#include "server/features/alliances/Points.h"

#include "server/features/Items.h"
#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int pointsPerStep = 25;

void add(int& total, int points)
{
    constexpr int most = 1'000'000'000;
    // The sum is made in 64 bits because two ints could overflow before the clamp. Negative points
    // can't push a total below 0.
    total = static_cast<int>(std::clamp<std::int64_t>(std::int64_t(total) + points, 0, most));
}

} // namespace

/// 50 points more for each level than for the one before.
int pointsForLevel(int level)
{
    // Level 1 needs 0 points, level 2 needs 50, level 3 needs 150 and level 4 needs 300.
    return pointsPerStep * level * (level - 1);
}

int levelOf(const Alliance& alliance)
{
    int level = 1;
    // The limit of a billion points set by add ends this at level 6325, where the product still
    // fits an int.
    while (alliance.points >= pointsForLevel(level + 1))
    {
        ++level;
    }
    return level;
}

int placesIn(const Alliance& alliance)
{
    // An alliance with 60 points is at level 2 and has 15 + 10 = 25 places, plus the extra ones.
    return 15 + 5 * levelOf(alliance) + alliance.extraPlaces;
}

bool hasRoom(const Alliance& alliance)
{
    return static_cast<int>(alliance.members.size()) < placesIn(alliance);
}

int freeSkillPoints(const Alliance& alliance)
{
    return skillPointsPerLevel * (levelOf(alliance) - 1) - alliance.attack - alliance.defence;
}

void waveFlag(World& world, Alliance& alliance, const Lord& lord, int flag)
{
    add(alliance.points, effectOf(flag, "alliancePoints"));
    note(world, alliance, Event::gaveFlag, {.source = lord.name, .targetId = flag});
}

void giveFlag(Call& call, int flag, int points)
{
    Alliance& alliance = ownAlliance(call, Refusal::noAlliance);
    useItem(call, flag);
    // The lord's own points come from the caller, those of the alliance from the effect of the
    // flag in waveFlag. Neighbours call waveFlag directly, so they use no item and gain no points
    // of their own.
    add(call.lord.states.get<Membership>().points, points);
    waveFlag(call.world, alliance, call.lord, flag);
}

void enlargeAlliance(Call& call)
{
    constexpr int mostExtraPlaces = 200;
    Alliance& alliance = ownAlliance(call, Refusal::noAllianceToEnlarge);
    require(alliance.extraPlaces < mostExtraPlaces, Refusal::allianceAtItsLargest);
    const int item = call.request.getInt("itemid");
    alliance.extraPlaces += useItem(call, item, "allianceMembers").amount;
    note(call.world, alliance, Event::madeRoom, {.target = call.lord.name, .targetId = call.lord.id});
    call.reply.body.set("itemid", item);
    announce(call.world, call.lord, {Change::items});
}

void earnAlliancePoints(World& world, Lord& lord, int points)
{
    // The lord's own points count even without an alliance.
    add(lord.states.get<Membership>().points, points);
    if (Alliance* const alliance = allianceOf(world, lord))
    {
        add(alliance->points, points);
        note(world, *alliance, Event::earnedPoints, {.source = lord.name, .info = points});
    }
}

} // namespace practice
