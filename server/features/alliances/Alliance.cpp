/*
 * Finds the alliances of a zone and the lords in them. World keeps a map of alliances by id for
 * each zone, and the lookups by lord, id, name and rank reach it through alliancesIn. Membership
 * is read from the member lists alone: standingOf searches them, and allianceOf turns the id it
 * gets into a pointer.
 */
#include "server/features/alliances/Alliance.h"

#include "utils/Names.h"

#include <algorithm>
#include <ranges>

namespace practice
{

namespace
{

// A const world can't gain an entry for an unknown zone, so all such zones share one empty state.
// It is static because callers keep references into it.
const Alliances& stateOf(const World& world, int zone)
{
    static const Alliances none;
    const auto states = world.zones.find(zone);
    return states == world.zones.end() ? none : states->second.get<Alliances>();
}

} // namespace

Member* Alliance::find(int lord)
{
    const auto member = std::ranges::find(members, lord, &Member::lord);
    return member == members.end() ? nullptr : &*member;
}

int Alliance::hostId() const
{
    const auto member = std::ranges::find(members, int(Member::host), &Member::role);
    return member == members.end() ? 0 : member->lord;
}

std::map<int, Alliance>& alliancesIn(World& world, int zone)
{
    // Unlike the const overload, this creates the entry of a zone that has none.
    return world.zones[zone].get<Alliances>().alliances;
}

const std::map<int, Alliance>& alliancesIn(const World& world, int zone)
{
    return stateOf(world, zone).alliances;
}

std::int64_t foundingTime(const World& world, int zone)
{
    return stateOf(world, zone).foundingTime;
}

Standing standingOf(const World& world, const Lord& lord)
{
    for (const auto& [id, alliance] : alliancesIn(world, zoneOf(lord.id)))
    {
        const auto member = std::ranges::find(alliance.members, lord.id, &Member::lord);
        if (member != alliance.members.end())
        {
            return {id, alliance.name, member->role};
        }
    }
    return {};
}

Alliance* allianceOf(World& world, const Lord& lord)
{
    // Without an alliance the standing has id 0, which finds nothing as long as no alliance bears
    // it.
    return findAlliance(world, zoneOf(lord.id), standingOf(world, lord).alliance);
}

const Alliance* allianceOf(const World& world, const Lord& lord)
{
    const std::map<int, Alliance>& alliances = alliancesIn(world, zoneOf(lord.id));
    const auto alliance = alliances.find(standingOf(world, lord).alliance);
    return alliance == alliances.end() ? nullptr : &alliance->second;
}

Alliance* findAlliance(World& world, int zone, int id)
{
    std::map<int, Alliance>& alliances = alliancesIn(world, zone);
    const auto alliance = alliances.find(id);
    return alliance == alliances.end() ? nullptr : &alliance->second;
}

Alliance* findAlliance(World& world, int zone, std::string_view name)
{
    auto alliances = alliancesIn(world, zone) | std::views::values;
    return findNamed(alliances, name, &Alliance::name);
}

std::vector<const Alliance*> ranking(const World& world, int zone)
{
    std::vector<const Alliance*> ranked;
    for (const auto& [id, alliance] : alliancesIn(world, zone))
    {
        ranked.push_back(&alliance);
    }
    // Equal points leave alliances in the order of their ids, since the map yields them so and the
    // sort is stable.
    std::ranges::stable_sort(ranked, std::greater(), &Alliance::points);
    return ranked;
}

int placeOf(const World& world, int zone, const Alliance& alliance)
{
    const std::vector<const Alliance*> ranked = ranking(world, zone);
    // With 50, 80 and 50 points for ids 1, 2 and 3 the order is 2, 1, 3, so id 3 has place 3.
    return static_cast<int>(std::ranges::find(ranked, alliance.id, &Alliance::id) - ranked.begin()) + 1;
}

} // namespace practice
