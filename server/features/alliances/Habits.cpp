/*
 * Lets neighbours act by themselves, on two clocks. Once an hour a zone has its turn, in which
 * flags may be waved and somebody may join or leave. Each alliance also has its own nextVisit,
 * when a lord may apply to it if a player leads it. followHabits does whatever is due and sets the
 * next times, and nextHabit tells the earliest of them. Both must read the same fields in the same
 * way, or the caller would come too late or for nothing.
 */
#include "server/features/alliances/Habits.h"

#include "server/Feature.h"
#include "server/features/Neighbours.h"
#include "server/features/Presence.h"
#include "server/features/alliances/Admission.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"
#include "server/features/alliances/Points.h"
#include "server/world/Fate.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr std::int64_t hour = 3600;

template<class T>
T* choose(const std::vector<T*>& all, Fate& fate)
{
    // A null pointer tells the callers that there was nobody to choose, and each of them checks
    // for it.
    return all.empty() ? nullptr : fate.choose(all);
}

/// Neighbours without an alliance, though not those whom everybody knows.
std::vector<Lord*> findLoners(World& world, int zone)
{
    // Members of all alliances in the zone are gathered once, so that each neighbour below needs
    // only one lookup.
    std::set<int> members;
    for (const auto& [id, alliance] : alliancesIn(world, zone))
    {
        std::ranges::transform(alliance.members, std::inserter(members, members.end()), &Member::lord);
    }
    std::vector<Lord*> loners;
    for (int number = acquaintanceCount; number < neighboursInZone; ++number)
    {
        Lord* const lord = world.findLord(neighbourId(zone, number));
        if (!members.contains(lord->id) && isOnline(world, *lord))
        {
            loners.push_back(lord);
        }
    }
    return loners;
}

/// Neighbours among the members who are there right now. What players do is their own business.
std::vector<Lord*> findActive(World& world, const Alliance& alliance)
{
    std::vector<Lord*> active;
    for (const Member& member : alliance.members)
    {
        Lord* const lord = world.findLord(member.lord);
        if (isNeighbour(lord->id) && isOnline(world, *lord))
        {
            active.push_back(lord);
        }
    }
    return active;
}

void letSomebodyWave(World& world, Alliance& alliance, Fate& fate)
{
    constexpr std::array flags{164, 165, 166}; // The dear ones are waved less often.
    if (const Lord* const lord = choose(findActive(world, alliance), fate))
    {
        // The division turns 0 to 3 into the first flag, 4 to 7 into the second, and 8 or 9 into
        // the third, which so has the fewest numbers.
        waveFlag(world, alliance, *lord, flags[fate.pick(0, 9) / 4]);
    }
}

/// Those that neighbours lead, though not Oakshield: it stays as everybody knows it.
std::vector<Alliance*> findOthers(World& world, int zone)
{
    std::vector<Alliance*> others;
    for (auto& [id, alliance] : alliancesIn(world, zone))
    {
        if (isNeighbour(alliance.hostId()) && id != oakshieldId)
        {
            others.push_back(&alliance);
        }
    }
    return others;
}

/// Those who have applied somewhere are patient.
void letSomebodyJoin(World& world, int zone, Fate& fate)
{
    std::vector<Lord*> loners = findLoners(world, zone);
    std::erase_if(loners, [&world](const Lord* each) { return countApplications(world, *each) > 0; });
    Lord* const lord = choose(loners, fate);
    Alliance* const alliance = choose(findOthers(world, zone), fate);
    // Room is checked only after the choice. If the chosen alliance is full, nobody joins in this
    // hour, and no other alliance is tried.
    if (lord && alliance && hasRoom(*alliance))
    {
        join(world, *alliance, *lord);
        note(world, *alliance, Event::joined, {.source = lord->name});
    }
}

void letSomebodyLeave(World& world, int zone, Fate& fate)
{
    constexpr std::size_t fewest = 4;
    Alliance* const alliance = choose(findOthers(world, zone), fate);
    const Lord* const lord = alliance ? choose(findActive(world, *alliance), fate) : nullptr;
    // Only ordinary members go, and only from more than four. So remove neither has to find a new
    // host nor dissolves the alliance, which the note below still needs.
    if (lord && lord->id >= neighbourId(0, acquaintanceCount) && alliance->members.size() > fewest &&
        alliance->find(lord->id)->role == Member::ordinary && !isAtWar(world, *alliance))
    {
        remove(world, *alliance, *lord);
        note(world, *alliance, Event::left, {.source = lord->name});
    }
}

void spendHour(World& world, int zone)
{
    constexpr int hoursBetweenFlags = 24; // More of them would soon fill the journals.
    // The fate depends on the zone and the number of the hour, not on the second in which the hour
    // is handled.
    Fate fate{zone, world.now / hour};
    for (auto& [id, alliance] : alliancesIn(world, zone))
    {
        if (fate.pick(1, hoursBetweenFlags) == 1)
        {
            letSomebodyWave(world, alliance, fate);
        }
    }
    // One number in eight lets somebody join and one lets somebody leave. With the other six,
    // members stay as they are.
    switch (fate.pick(0, 7))
    {
    case 0:
        letSomebodyJoin(world, zone, fate);
        break;
    case 1:
        letSomebodyLeave(world, zone, fate);
        break;
    default:
        break;
    }
}

/// A young alliance of a player draws attention, until enough lords wait for an answer.
void visit(World& world, int zone, Alliance& alliance)
{
    constexpr std::size_t patientLords = 3;
    constexpr int soon = 60;
    constexpr int later = 600;
    Fate fate{alliance.id, world.now};
    const bool isAttractive =
        !isNeighbour(alliance.hostId()) && hasRoom(alliance) && alliance.applications.size() < patientLords;
    Lord* const lord = isAttractive ? choose(findLoners(world, zone), fate) : nullptr;
    // Unlike in letSomebodyJoin, loners who have already applied are not sorted out before the
    // choice. One who has applied here doesn't apply twice, and the visit then counts as
    // fruitless.
    const bool wantsToJoin = lord && std::ranges::count(alliance.applications, lord->id, &Petition::id) == 0;
    if (wantsToJoin)
    {
        alliance.applications.push_back({.id = lord->id, .time = world.now});
        note(world, alliance, Event::applied, {.source = lord->name});
        // Neighbours who are already members greet the applicant with a flag. Without any of them
        // online nothing happens.
        letSomebodyWave(world, alliance, fate);
    }
    // Success brings the next visitor after a minute, anything else after ten. If lords apply 60,
    // 120 and 180 seconds after the founding, the visit at 240 finds three waiting, and the next
    // one comes at 840.
    alliance.nextVisit = world.now + (wantsToJoin ? soon : later);
}

} // namespace

void followHabits(World& world, int zone)
{
    Alliances& state = world.zones[zone].get<Alliances>();
    if (state.foundingTime != 0 && world.now >= state.nextHour)
    {
        spendHour(world, zone);
        // The next full hour: at 7300 the division gives 2, so the next turn is at 3 * 3600 =
        // 10800. Hours that passed without a call are not made up for.
        state.nextHour = (world.now / hour + 1) * hour;
    }
    // The loop relies on visit neither adding nor erasing alliances.
    for (auto& [id, alliance] : state.alliances)
    {
        if (alliance.nextVisit != 0 && world.now >= alliance.nextVisit)
        {
            visit(world, zone, alliance);
        }
    }
}

std::int64_t nextHabit(const World& world, int zone)
{
    const Alliances& state = std::as_const(world.zones.at(zone)).get<Alliances>();
    // The same conditions as in followHabits: without a founding time no hour counts, and a
    // nextVisit of 0 is no date. If nothing is left, the answer is never.
    std::int64_t next = state.foundingTime == 0 ? never : state.nextHour;
    for (const auto& [id, alliance] : state.alliances)
    {
        next = alliance.nextVisit == 0 ? next : std::min(next, alliance.nextVisit);
    }
    return next;
}

void welcomeNewLord(World& world, Lord& lord)
{
    bool& wasInvited = lord.states.get<Membership>().wasInvited;
    if (wasInvited || !hasEmbassy(lord, 1) || allianceOf(world, lord))
    {
        return;
    }
    // Set only after the checks above, so a lord without an Embassy can still be invited later. It
    // stays set even if neither alliance has room.
    wasInvited = true;
    Fate fate{lord.id};
    const int zone = zoneOf(lord.id);
    // findOthers leaves Oakshield out, so the two are never the same alliance. Either pointer may
    // be null.
    for (Alliance* const alliance :
         {findAlliance(world, zone, oakshieldId), choose(findOthers(world, zone), fate)})
    {
        // Oakshield is looked up by its id whoever leads it, so the host is checked here: an
        // alliance led by a player invites nobody by itself.
        if (alliance && isNeighbour(alliance->hostId()) && hasRoom(*alliance))
        {
            inviteLord(world, *alliance, speakerOf(world, *alliance), lord);
        }
    }
}

} // namespace practice
