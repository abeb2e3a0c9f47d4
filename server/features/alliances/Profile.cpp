/*
 * Answers requests for the ranked alliances, for one alliance's profile and for its members, and
 * builds the records of vice hosts and members that other features put into their own replies. A
 * request is tied to the zone of the asking lord: the alliance is looked up there, refused if it
 * isn't found, and then turned into records or into lines of text. Both lists of members take
 * their order from inOrder, so that they agree with each other. Names come from the world at the
 * time of the request, since an alliance keeps just the ids of its lords.
 */
#include "server/features/alliances/Profile.h"

#include "server/features/Presence.h"
#include "server/features/Rankings.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/alliances/Points.h"
#include "utils/Commas.h"

#include <algorithm>

namespace practice
{

namespace
{

// Returns a reference, so the name for an unknown lord has to outlive the call: that is why the
// empty string is static. The reference to a known lord's name holds as long as that lord does.
const std::string& nameOf(World& world, int lordId)
{
    static const std::string nobody;
    const Lord* const lord = world.findLord(lordId);
    return lord ? lord->name : nobody;
}

Record describePerson(World& world, const Alliance& alliance, int lordId)
{
    return Record::defaults("alliancemaster")
        .set("id", lordId)
        .set("name", nameOf(world, lordId))
        .set("a_name", alliance.name);
}

// The place counts from 1, while the ranking is indexed from 0; the caller adds the one.
Record describeInShort(World& world, const Alliance& alliance, int place)
{
    return Record::defaults("a_list_info")
        .set("id", alliance.id)
        .set("name", alliance.name)
        .set("score", alliance.points)
        .set("level", levelOf(alliance))
        .set("index", place)
        .set("count", alliance.members.size())
        .set("masterid", alliance.hostId())
        .set("mastername", nameOf(world, alliance.hostId()));
}

// The field "nextscore" is the total at which the next level begins, not what is still missing: an
// alliance of level 3 gets pointsForLevel(4), whatever its score is.
Record describe(World& world, int zone, const Alliance& alliance)
{
    const int host = alliance.hostId();
    return Record::defaults("allianceinfo")
        .set("id", alliance.id)
        .set("name", alliance.name)
        .set("membernum", alliance.members.size())
        .set("maxmember", placesIn(alliance))
        .set("score", alliance.points)
        .set("nextscore", pointsForLevel(levelOf(alliance) + 1))
        .set("level", levelOf(alliance))
        .set("rank", placeOf(world, zone, alliance))
        .set("owner", Record::defaults("allianceowner").set("id", host).set("name", nameOf(world, host)))
        .set("master", describePerson(world, alliance, host))
        .set("memo", alliance.introduction)
        .set("vicmasters", describeViceHosts(world, alliance))
        .set("friends", describeFriends(world, zone, alliance))
        .set("enemys", describeEnemies(world, zone, alliance));
}

/// Fields that the game splits at their bars. Nobody reads the zeros.
std::string describeMember(const World& world, const Lord& lord, int role)
{
    // The level fills two neighbouring fields. The game finds a value by its position, so a field
    // that is added, dropped or moved shifts the meaning of those after it.
    const std::string level = std::to_string(lord.level);
    return std::to_string(lord.id) + '|' + lord.name + '|' + withCommas(lord.prestige) + '|' + level + '|' +
           level + "|0|0|0|" + std::to_string(role) + "|0|0|0|0|0|" +
           std::to_string(lastLoginOf(world, lord));
}

/// The officers first, then by fame.
std::vector<std::pair<const Lord*, int>> inOrder(World& world, const Alliance& alliance)
{
    // Each member has to be a lord whom the world knows: the sort and both callers use the
    // pointers without a check.
    std::vector<std::pair<const Lord*, int>> members;
    for (const Member& member : alliance.members)
    {
        members.emplace_back(world.findLord(member.lord), member.role);
    }
    // Pairs compare the role first and the prestige second, and std::greater puts the larger one
    // in front. A vice host with 500 prestige thus stands before an ordinary member with 9000.
    // Members who are equal in both keep the order that they have in the alliance.
    std::ranges::stable_sort(members, std::greater(),
                             [](const auto& member)
                             { return std::pair(member.second, member.first->prestige); });
    return members;
}

/// Without an id the name decides.
Alliance& wanted(const Call& call)
{
    // The zone is that of the lord who asks, for the search by id as well as by name, so an
    // alliance of another zone is refused like one that doesn't exist.
    const int zone = zoneOf(call.lord.id);
    const int id = call.request.getInt("id");
    Alliance* const alliance = id == 0 ? findAlliance(call.world, zone, call.request.getText("name"))
                                       : findAlliance(call.world, zone, id);
    require(alliance, Refusal::noSuchAlliance);
    return *alliance;
}

} // namespace

std::vector<Record> describeViceHosts(World& world, const Alliance& alliance)
{
    std::vector<Record> viceHosts;
    for (const Member& member : alliance.members)
    {
        if (member.role == Member::viceHost)
        {
            viceHosts.push_back(describePerson(world, alliance, member.lord));
        }
    }
    return viceHosts;
}

Record describeMembers(World& world, const Alliance& alliance)
{
    std::vector<Record> members;
    for (const auto& [lord, role] : inOrder(world, alliance))
    {
        // The size is read before the record is added, hence the one: the first member gets "seq"
        // 1.
        members.push_back(Record::defaults("alliancememberinfo")
                              .set("seq", members.size() + 1)
                              .set("score", lord->prestige)
                              .set("level", lord->level)
                              .set("citycount", lord->cities.size())
                              .set("role", role)
                              .set("name", lord->name));
    }
    return Record::defaults("alliancememberlist")
        .set("id", alliance.id)
        .set("maxcount", placesIn(alliance))
        .set("memberlist", std::move(members));
}

/// The page that holds a place; both are counted as the game does.
void listAlliances(Call& call)
{
    const std::vector<const Alliance*> ranked = ranking(call.world, zoneOf(call.lord.id));
    const int total = static_cast<int>(ranked.size());
    // An index below 1 asks for the first page. The total goes in as well, because the page works
    // out from it which places it covers.
    const RankingPage page(std::max(call.request.getInt("index"), 1), total);
    // A page that begins behind the last alliance is refused. Page number 0 is let through
    // whatever the total is, so that a zone without alliances can still get an empty list.
    require(page.number == 0 || page.begin < total, Refusal::lastPageOfAlliances);
    std::vector<Record> items;
    for (int index = page.begin; index < page.end; ++index)
    {
        // With page.begin at 20, the first row is ranked[20] and shows place 21.
        items.push_back(describeInShort(call.world, *ranked[index], index + 1));
    }
    call.reply.body.set("total", total).set("pagenum", page.number).set("items", std::move(items));
}

void showProfile(Call& call)
{
    call.reply.body.set("info", describe(call.world, zoneOf(call.lord.id), wanted(call)));
}

void listMembers(Call& call)
{
    // Unlike showProfile this goes by the id alone; a name in the request is not looked at.
    const Alliance* const alliance =
        findAlliance(call.world, zoneOf(call.lord.id), call.request.getInt("id"));
    require(alliance, Refusal::noAllianceWithMembers);
    std::vector<std::string> members;
    for (const auto& [lord, role] : inOrder(call.world, *alliance))
    {
        members.push_back(describeMember(call.world, *lord, role));
    }
    call.reply.body.set("id", alliance->id).set("maxcount", placesIn(*alliance)).set("usernames", members);
}

} // namespace practice
