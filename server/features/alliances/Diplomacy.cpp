/*
 * Handles friendship, enmity and the proposals between alliances of a zone. Friends and enemies
 * are listed on both sides, so each change touches two alliances and their journals, while a
 * proposal lies only with the alliance that has to answer it. Players act through the request
 * handlers, which check everything with require before they change anything; neighbours answer
 * through answerAlliances. The lists hold bare ids that are looked up without a test, so
 * endAllRelations has to run before an alliance disappears.
 */
#include "server/features/alliances/Diplomacy.h"

#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"

#include <algorithm>
#include <functional>

namespace practice
{

namespace
{

constexpr std::size_t mostRelations = 10; ///< Of each kind.

bool isFriend(const Alliance& alliance, int id)
{
    return std::ranges::count(alliance.friends, id) > 0;
}

bool isEnemy(const Alliance& alliance, int id)
{
    return std::ranges::count(alliance.enemies, id, &Enemy::id) > 0;
}

bool hasProposal(const Alliance& alliance, int id)
{
    return std::ranges::count(alliance.proposals, id, &Petition::id) > 0;
}

void dropProposal(Alliance& alliance, int id)
{
    std::erase_if(alliance.proposals, [id](const Petition& each) { return each.id == id; });
}

bool isFull(const std::vector<int>& friends)
{
    return friends.size() >= mostRelations;
}

// Here alliance is the one that was asked and other the one that proposed. The limits aren't
// checked again, so callers do that first. The officer appears only in the journal of his own
// side.
void befriend(const World& world, Alliance& alliance, Alliance& other, const std::string& officer)
{
    dropProposal(alliance, other.id);
    alliance.friends.push_back(other.id);
    other.friends.push_back(alliance.id);
    note(world, alliance, Event::listedFriend,
         {.source = officer, .target = other.name, .targetId = other.id});
    note(world, other, Event::isFriend, {.target = alliance.name, .targetId = alliance.id});
}

void refuseFriendship(const World& world, Alliance& alliance, Alliance& other, const std::string& officer)
{
    dropProposal(alliance, other.id);
    note(world, alliance, Event::turnedDown, {.source = officer, .target = other.name, .targetId = other.id});
    note(world, other, Event::refusedFriendship, {.target = alliance.name, .targetId = alliance.id});
}

// Both lists have to change together, because isFriend looks at one side only.
void endFriendship(const World& world, Alliance& alliance, Alliance& other)
{
    std::erase(alliance.friends, other.id);
    std::erase(other.friends, alliance.id);
    note(world, alliance, Event::isNoFriend, {.target = other.name, .targetId = other.id});
    note(world, other, Event::isNoFriend, {.target = alliance.name, .targetId = alliance.id});
}

void makePeace(const World& world, Alliance& alliance, Alliance& other, const std::string& officer)
{
    std::erase_if(alliance.enemies, [&other](const Enemy& each) { return each.id == other.id; });
    std::erase_if(other.enemies, [&alliance](const Enemy& each) { return each.id == alliance.id; });
    // Both war logs get this same entry, so each tells which side made peace. Only the journal of
    // that side names the officer instead.
    const Entry peace{.source = alliance.name, .target = other.name, .targetId = other.id};
    note(world, alliance, Event::madePeace, {.source = officer, .target = other.name, .targetId = other.id});
    note(world, other, Event::madePeace, peace);
    noteWar(world, alliance, Event::madePeace, peace);
    noteWar(world, other, Event::madePeace, peace);
}

/// Those whom a request names, by id or as a player has typed it.
Alliance* findOther(const Call& call, std::string_view idField, std::string_view nameField)
{
    const int zone = zoneOf(call.lord.id);
    const int id = call.request.getInt(idField);
    // An id of 0 means that the player has typed a name. The result is null if neither leads to an
    // alliance, so callers check it before use.
    return id == 0 ? findAlliance(call.world, zone, call.request.getText(nameField))
                   : findAlliance(call.world, zone, id);
}

/// Nobody is a friend of their friends' enemies.
bool canBeFriends(const Alliance& one, const Alliance& other)
{
    // Looks for a friend of the host among the guest's enemies. It has to be asked both ways: if
    // one has friend 5 and other has enemy 5, only the first call finds it. Just the neighbours
    // decide by this; answerProposal holds players to the limits alone.
    const auto isHostile = [](const Alliance& host, const Alliance& guest)
    { return std::ranges::any_of(host.friends, [&guest](int id) { return isEnemy(guest, id); }); };
    return !isFull(one.friends) && !isFull(other.friends) && !isHostile(one, other) && !isHostile(other, one);
}

template<class Relations, class GetId>
std::vector<Record> describe(World& world, int zone, const Relations& relations, GetId idOf)
{
    std::vector<Record> records;
    for (const auto& relation : relations)
    {
        // The name is looked up each time, as relations store only ids. idOf is std::identity for
        // friends, which are plain ids, and &Enemy::id for enemies.
        const Alliance& other = *findAlliance(world, zone, std::invoke(idOf, relation));
        records.push_back(Record::defaults("alliance_info").set("id", other.id).set("name", other.name));
    }
    return records;
}

} // namespace

void proposeFriendship(Call& call)
{
    constexpr std::size_t mostProposals = 20;
    Alliance& own =
        ledAlliance(call, Refusal::noAllianceForFriendship, Member::viceHost, Refusal::onlyOfficersPropose);
    Alliance* const other = findOther(call, "targetallianceid", "targetalliancename");
    // This has to come first, since the checks after it read through the pointer.
    require(other, Refusal::noAllianceOfThatName);
    require(other != &own, Refusal::friendshipWithOneself);
    require(!isFriend(own, other->id), Refusal::friendsAlready);
    require(!isEnemy(own, other->id),
            isAtWar(call.world, own) ? Refusal::warForbidsFriendship : Refusal::isEnemyOfOurs);
    require(!hasProposal(*other, own.id), Refusal::proposedAlready);
    // With the check before it, this allows one open proposal between two alliances, whichever
    // side made it. Whoever was asked has to answer instead of asking back.
    require(!hasProposal(own, other->id), Refusal::hasProposedThemselves);
    // The limit counts what waits at the other alliance, not what we have sent: with 20 waiting,
    // the next is refused. Whether there is room for another friend is checked only when the
    // answer comes.
    require(other->proposals.size() < mostProposals, Refusal::tooManyProposals);
    other->proposals.push_back(
        {.id = own.id, .time = call.world.now, .answerTime = answerTimeOf(call.world, *other)});
    note(call.world, own, Event::reachedOut,
         {.source = call.lord.name, .target = other->name, .targetId = other->id});
    note(call.world, *other, Event::wantsFriendship, {.target = own.name, .targetId = own.id});
}

void answerProposal(Call& call)
{
    constexpr int accepted = 0;
    Alliance& own = ledAlliance(call, Refusal::noAllianceForProposals, Member::viceHost,
                                Refusal::onlyOfficersAcceptFriends);
    const int id = call.request.getInt("targetallianceid");
    // This also vouches for the id, so the alliance can be looked up without a test for null.
    require(hasProposal(own, id), Refusal::noSuchProposal);
    Alliance& other = *findAlliance(call.world, zoneOf(call.lord.id), id);
    // Declining comes before the limits, so it works even with a full list. If a limit refuses the
    // acceptance, the proposal stays open and can be answered later.
    if (call.request.getInt("resultid") != accepted)
    {
        refuseFriendship(call.world, own, other, call.lord.name);
        return;
    }
    require(!isFull(own.friends), Refusal::tooManyFriends);
    require(!isFull(other.friends), Refusal::theyHaveTooManyFriends);
    befriend(call.world, own, other, call.lord.name);
}

void declareEnmity(Call& call)
{
    Alliance& own =
        ledAlliance(call, Refusal::noAllianceForEnmity, Member::viceHost, Refusal::onlyOfficersNameEnemies);
    Alliance* const other = findOther(call, "targetid", "targetname");
    require(other, Refusal::noEnemyOfThatName);
    require(other != &own, Refusal::enmityWithOneself);
    require(!isEnemy(own, other->id), Refusal::enemiesAlready);
    require(!isFriend(own, other->id), Refusal::isFriendOfOurs);
    // An open proposal could still be accepted afterwards, and answerProposal doesn't look at
    // enemies. The two would then be friends and enemies at once.
    require(!hasProposal(own, other->id) && !hasProposal(*other, own.id), Refusal::proposalIsOpen);
    // Enmity needs no consent but takes a place in both lists, so both need room. With ten enemies
    // on either side it is refused.
    require(own.enemies.size() < mostRelations && other->enemies.size() < mostRelations,
            Refusal::tooManyEnemies);
    own.enemies.push_back({other->id, call.world.now});
    other->enemies.push_back({own.id, call.world.now});
    note(call.world, own, Event::listedEnemy,
         {.source = call.lord.name, .target = other->name, .targetId = other->id});
    note(call.world, *other, Event::isEnemy, {.target = own.name, .targetId = own.id});
    const Entry war{.source = own.name, .target = other->name, .targetId = other->id};
    noteWar(call.world, own, Event::declaredWar, war);
    noteWar(call.world, *other, Event::declaredWar, war);
}

void endRelation(Call& call)
{
    Alliance& own = ledAlliance(call, Refusal::noAllianceWithRelations, Member::viceHost,
                                Refusal::onlyOfficersEndRelations);
    const int id = call.request.getInt("targetid");
    // Since the id has to be in one of our own lists, an unknown one is refused here and never
    // reaches the lookup. Two alliances aren't friends and enemies at once, so the choice below is
    // clear.
    require(isFriend(own, id) || isEnemy(own, id), Refusal::noRelationToEnd);
    Alliance& other = *findAlliance(call.world, zoneOf(call.lord.id), id);
    isFriend(own, id) ? endFriendship(call.world, own, other)
                      : makePeace(call.world, own, other, call.lord.name);
}

void showRelations(Call& call)
{
    const int zone = zoneOf(call.lord.id);
    const Alliance& own = ownAlliance(call, Refusal::noAllianceWithNeighbours);
    call.reply.body.set("redata", Record::defaults("redata")
                                      .set("id", own.id)
                                      .set("name", own.name)
                                      .set("friends", describeFriends(call.world, zone, own))
                                      .set("enemys", describeEnemies(call.world, zone, own)));
}

bool isAtWar(const World& world, const Alliance& alliance)
{
    constexpr int warSeconds = 10 * 60;
    // War lasts for the first 600 seconds of an enmity: with since at 1000 it is on at 1599 and
    // over at 1600. The enmity itself stays until somebody makes peace.
    return std::ranges::any_of(alliance.enemies,
                               [&world](const Enemy& each) { return world.now - each.since < warSeconds; });
}

void rememberBattle(World& world, const Lord& attacker, const Lord& defender, int cell)
{
    constexpr int highHalf = 32;
    Alliance* const own = allianceOf(world, attacker);
    Alliance* const other = allianceOf(world, defender);
    // One side is enough to ask, as enmity is listed on both. Ids count within a zone, so both
    // lords have to be from the same one.
    if (own && other && isEnemy(*own, other->id))
    {
        // Packs the two parts of the cell into one number: 123045 gives 123 in the high half and
        // 45 in the low one. The cast has to come before the shift, because an int of 32 bits
        // can't be shifted that far.
        const std::int64_t place = std::int64_t(cell / 1000) << highHalf | cell % 1000;
        note(world, *own, Event::fought, {.source = attacker.name, .info = place});
        note(world, *other, Event::fought, {.source = defender.name, .info = place});
    }
}

Bond bondBetween(World& world, const Lord& one, const Lord& other)
{
    const Alliance* const own = allianceOf(world, one);
    const Alliance* const theirs = allianceOf(world, other);
    if (!own || !theirs)
    {
        return Bond::none;
    }
    // Comparing pointers is enough for membership, since each alliance exists once in its zone's
    // map. As friendship is compared by id, this too expects two lords of one zone.
    return own == theirs ? Bond::membership : isFriend(*own, theirs->id) ? Bond::friendship : Bond::none;
}

void answerAlliances(World& world, int zone, Alliance& alliance)
{
    for (const int id : dueNow(alliance.proposals, world.now))
    {
        Alliance& other = *findAlliance(world, zone, id);
        const std::string officer = speakerOf(world, alliance).name;
        // Judged anew for each proposal, because the one before may have changed the lists: with
        // nine friends and two proposals due, accepting the first makes ten and the second is
        // refused. Both outcomes drop the proposal, so it doesn't come due again.
        canBeFriends(alliance, other) ? befriend(world, alliance, other, officer)
                                      : refuseFriendship(world, alliance, other, officer);
    }
}

void endAllRelations(World& world, int zone, Alliance& alliance)
{
    // Walks the whole zone and not the alliance's own lists, for two reasons: its proposals lie
    // with the others, and endFriendship and makePeace erase from those lists, which would break a
    // loop over them.
    for (auto& [id, other] : alliancesIn(world, zone))
    {
        dropProposal(other, alliance.id);
        if (isFriend(alliance, id))
        {
            endFriendship(world, alliance, other);
        }
        if (isEnemy(alliance, id))
        {
            // No officer acts here, so the alliance's own name stands in the journal as the
            // source.
            makePeace(world, alliance, other, alliance.name);
        }
    }
}

std::vector<Record> describeFriends(World& world, int zone, const Alliance& alliance)
{
    return describe(world, zone, alliance.friends, std::identity());
}

std::vector<Record> describeEnemies(World& world, int zone, const Alliance& alliance)
{
    return describe(world, zone, alliance.enemies, &Enemy::id);
}

} // namespace practice
