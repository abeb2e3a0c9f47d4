/*
 * Changes who belongs to an alliance and in which role, and tells the players concerned. join,
 * appoint, setRole and remove work on the member list; when the host goes, findNewHost raises the
 * next in rank, and when the last member goes, dissolve erases the alliance. The rest decides when
 * neighbours answer petitions and who speaks for them. There an answerTime of 0 means that no
 * answer will come by itself.
 */
#include "server/features/alliances/Membership.h"

#include "config/BuildingDefine.h"
#include "server/features/Presence.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/alliances/Journal.h"
#include "server/world/Economy.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int thinkingSeconds = 20;
constexpr std::int64_t day = 24 * 3600;

/// The game asks again who its lord is.
void announceStanding(World& world, int lordId)
{
    if (const Lord* const lord = isNeighbour(lordId) ? nullptr : world.findLord(lordId))
    {
        announce(world, *lord, {Change::player});
    }
}

bool hasPlayers(const Alliance& alliance)
{
    // all_of is true for an empty list, so an alliance without members has no players either.
    return !std::ranges::all_of(alliance.members, isNeighbour, &Member::lord);
}

/// Only what players wait for: neighbours are patient.
void takeOverPetitions(World& world, Alliance& alliance)
{
    const int zone = zoneOf(alliance.hostId());
    for (Petition& application : alliance.applications)
    {
        if (!isNeighbour(application.id))
        {
            // The time follows from the new host: 20 seconds from now for a neighbour, 0 for a
            // player, which also clears a time set under a former host.
            application.answerTime = answerTimeOf(world, alliance);
        }
    }
    for (Petition& proposal : alliance.proposals)
    {
        // The result is used unchecked, so a proposal must never outlast its alliance. dissolve
        // calls endAllRelations for that.
        if (hasPlayers(*findAlliance(world, zone, proposal.id)))
        {
            proposal.answerTime = answerTimeOf(world, alliance);
        }
    }
}

/// The next in rank leads on, and the former host only if nobody else is there.
void findNewHost(World& world, Alliance& alliance, int formerHost)
{
    // Pairs compare their first part first, and false is less than true. So any other member beats
    // the former host, and only then does the higher role count. Among equals max_element takes
    // the first, who stands earlier in the list.
    const auto claimOf = [formerHost](const Member& member)
    { return std::pair(member.lord != formerHost, member.role); };
    // Needs at least one member, or there is nothing to refer to.
    Member& successor = *std::ranges::max_element(alliance.members, {}, claimOf);
    setRole(world, alliance, successor, Member::host);
    note(world, alliance, Event::becameHost, {.source = world.findLord(successor.lord)->name});
}

} // namespace

Alliance& ownAlliance(const Call& call, Refusal withoutAlliance)
{
    Alliance* const alliance = allianceOf(call.world, call.lord);
    require(alliance, withoutAlliance);
    return *alliance;
}

Alliance& ledAlliance(const Call& call, Refusal withoutAlliance, Member::Role role, Refusal withoutRole)
{
    Alliance& alliance = ownAlliance(call, withoutAlliance);
    // Roles are ordered by rank, so a higher one passes too. ownAlliance has found the lord's
    // alliance, so find is used unchecked.
    require(alliance.find(call.lord.id)->role >= role, withoutRole);
    return alliance;
}

bool hasEmbassy(const Lord& lord, int level)
{
    return std::ranges::any_of(lord.cities, [level](const City& city)
                               { return economy::levelOf(city, BuildingDefine::Embassy) >= level; });
}

void join(World& world, Alliance& alliance, Lord& lord)
{
    const auto isTheirs = [&lord](const Petition& petition) { return petition.id == lord.id; };
    // This alliance is searched as well. A petition left anywhere could later bring the lord into
    // a second alliance.
    for (auto& [id, other] : alliancesIn(world, zoneOf(lord.id)))
    {
        std::erase_if(other.applications, isTheirs);
        std::erase_if(other.invitations, isTheirs);
    }
    // The vector may move its members here, so a Member pointer or reference taken before is no
    // longer valid. appoint looks its members up afterwards.
    alliance.members.push_back({lord.id});
    announceStanding(world, lord.id);
}

void appoint(World& world, Alliance& alliance, Lord& lord, Member::Role role)
{
    if (!alliance.find(lord.id))
    {
        join(world, alliance, lord);
        note(world, alliance, Event::joined, {.source = lord.name});
    }
    // The old host steps down first, as setRole doesn't look at other members. Without a host so
    // far, find yields null and nothing has to be done.
    if (Member* const host = alliance.find(alliance.hostId()); host && role == Member::host)
    {
        setRole(world, alliance, *host, Member::ordinary);
    }
    setRole(world, alliance, *alliance.find(lord.id), role);
    // This happens when the host is given a lower role. Somebody else then leads on, but a host
    // who is alone becomes host again.
    if (alliance.hostId() == 0)
    {
        findNewHost(world, alliance, lord.id);
    }
}

void setRole(World& world, Alliance& alliance, Member& member, Member::Role role)
{
    // The role must be set before the petitions are taken over, because their answer times depend
    // on hostId().
    member.role = role;
    if (role == Member::host)
    {
        takeOverPetitions(world, alliance);
    }
    announceStanding(world, member.lord);
}

void remove(World& world, Alliance& alliance, const Lord& lord)
{
    // Must be asked before the member is erased, since hostId() reads the member list.
    const bool wasHost = alliance.hostId() == lord.id;
    std::erase_if(alliance.members, [&lord](const Member& member) { return member.lord == lord.id; });
    announceStanding(world, lord.id);
    if (alliance.members.empty())
    {
        // After this the caller's reference to the alliance is dead.
        dissolve(world, zoneOf(lord.id), alliance.id);
    }
    else if (wasHost)
    {
        findNewHost(world, alliance, lord.id);
    }
}

void dissolve(World& world, int zone, int id)
{
    Alliance& alliance = *findAlliance(world, zone, id);
    endAllRelations(world, zone, alliance);
    // The list is taken out before the alliance is erased, and told only afterwards, so that the
    // members' games ask when the alliance is already gone.
    const std::vector<Member> members = std::move(alliance.members);
    alliancesIn(world, zone).erase(id);
    for (const Member& member : members)
    {
        announceStanding(world, member.lord);
    }
}

std::int64_t answerTimeOf(const World& world, const Lord& lord)
{
    return isNeighbour(lord.id) && !isAway(world, lord, day) ? world.now + thinkingSeconds : 0;
}

std::int64_t answerTimeOf(const World& world, const Alliance& alliance)
{
    return isNeighbour(alliance.hostId()) ? world.now + thinkingSeconds : 0;
}

bool isAway(const World& world, const Lord& lord, std::int64_t seconds)
{
    return world.now - lastLoginOf(world, lord) >= seconds;
}

std::vector<int> dueNow(const std::vector<Petition>& petitions, std::int64_t now)
{
    std::vector<int> due;
    for (const Petition& petition : petitions)
    {
        // A time of 0 lies before every now, so it has to be left out by itself.
        if (petition.answerTime != 0 && petition.answerTime <= now)
        {
            due.push_back(petition.id);
        }
    }
    return due;
}

const Lord& speakerOf(World& world, const Alliance& alliance)
{
    for (const Member& member : alliance.members)
    {
        const Lord& lord = *world.findLord(member.lord);
        if (member.role != Member::ordinary && isNeighbour(lord.id) && !isAway(world, lord, day))
        {
            return lord;
        }
    }
    // Without such an officer the host speaks, even one who is away. This needs an alliance that
    // has a host.
    return *world.findLord(alliance.hostId());
}

} // namespace practice
