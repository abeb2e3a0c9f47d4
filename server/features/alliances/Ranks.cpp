/*
 * Changes who holds which role in an alliance: officers dismiss members, the host appoints or
 * demotes vice hosts and hands over the lead, and members replace officers who have been away.
 * Each request first finds the lord's alliance and checks the roles of both sides, and touches
 * nothing until the last check has passed. Then the roles move through setRole, or the member goes
 * through remove, and a note goes into the alliance's journal. Larger values of a role stand for a
 * higher rank, which the comparisons here depend on.
 */
#include "server/features/alliances/Ranks.h"

#include "server/features/Items.h"
#include "server/features/Mails.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"
#include "server/features/alliances/Profile.h"

#include <algorithm>

namespace practice
{

namespace
{

// The limit is checked before the role is set, so the new vice host isn't among those counted:
// with nine the appointment goes through and makes ten, with ten it is refused.
void appoint(Call& call, Alliance& alliance, Member& member, const Lord& lord)
{
    constexpr int mostViceHosts = 10; // The game shows no more.
    require(std::ranges::count(alliance.members, int(Member::viceHost), &Member::role) < mostViceHosts,
            Refusal::tooManyViceHosts);
    setRole(call.world, alliance, member, Member::viceHost);
    note(call.world, alliance, Event::appointed,
         {.source = call.lord.name, .target = lord.name, .targetId = lord.id});
}

// Has no limit to check, as there may be any number of ordinary members. The caller has made sure
// that the member is a vice host.
void demote(Call& call, Alliance& alliance, Member& member, const Lord& lord)
{
    setRole(call.world, alliance, member, Member::ordinary);
    note(call.world, alliance, Event::demoted,
         {.source = call.lord.name, .target = lord.name, .targetId = lord.id});
}

/// Only those who have been away for a week can be replaced.
bool isMissed(const World& world, const Lord& lord)
{
    constexpr std::int64_t week = 7 * 24 * 3600;
    return isAway(world, lord, week);
}

} // namespace

void dismissMember(Call& call)
{
    Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceToDismissFrom, Member::viceHost, Refusal::onlyOfficersDismiss);
    const Member* const member = alliance.find(call.request.getInt("userid"));
    require(member, Refusal::noMemberToDismiss);
    // Comes before the comparison of ranks, which would let it pass, since a lord's own role is
    // equal to itself.
    require(member->lord != call.lord.id, Refusal::cannotDismissOneself);
    // An equal rank is enough: a vice host can dismiss another vice host, but not the host.
    require(member->role <= alliance.find(call.lord.id)->role, Refusal::cannotDismissSuperior);
    require(!isAtWar(call.world, alliance), Refusal::warForbidsDismissing);
    // Fetched while the member is still in the alliance. From here on the lord is used instead,
    // because the pointer to the member must not be read after the removal.
    Lord& lord = *call.world.findLord(member->lord);
    remove(call.world, alliance, lord);
    note(call.world, alliance, Event::dismissed,
         {.source = call.lord.name, .target = lord.name, .targetId = lord.id});
    deliver(call.world, lord,
            {.name = call.lord.name,
             .title = alliance.name + " goes on without you",
             .content = "You are no longer a member of our alliance. Your boots stand at the gate."});
    // Described after the removal, so that the game gets the list without the dismissed lord.
    call.reply.body.set("members", describeMembers(call.world, alliance));
}

void changeRank(Call& call)
{
    constexpr int toViceHost = 1;
    Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceWithRanks, Member::host, Refusal::onlyHostAppoints);
    Member* const member = alliance.find(call.request.getInt("userid"));
    require(member, Refusal::noMemberToAppoint);
    // The host who asks is refused here, too, and so can't step down by this way and leave the
    // alliance without a lead; handOver names a successor.
    require(member->role != Member::host, Refusal::cannotChangeEqual);
    // A flag of 1 appoints, and any other value demotes.
    const bool isAppointed = call.request.getInt("flag") == toViceHost;
    // The request has to change something. Appointing a vice host compares true with true and
    // demoting an ordinary member false with false; both are refused.
    require(isAppointed != (member->role == Member::viceHost), Refusal::hasThatRankAlready);
    const Lord& lord = *call.world.findLord(member->lord);
    isAppointed ? appoint(call, alliance, *member, lord) : demote(call, alliance, *member, lord);
    call.reply.body.set("vicmasters", describeViceHosts(call.world, alliance));
}

/// The game sends the name as the player has typed it.
void handOver(Call& call)
{
    constexpr int embassyOfHost = 3;
    Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceToHandOver, Member::host, Refusal::onlyHostHandsOver);
    // Names are looked up in the zone of the asking lord, and the lord found there still has to be
    // a member of this alliance.
    const Lord* const lord = call.world.findLord(zoneOf(call.lord.id), call.request.getText("username"));
    require(lord, Refusal::noLordToLead);
    Member* const successor = alliance.find(lord->id);
    require(successor, Refusal::successorIsNoMember);
    require(lord->id != call.lord.id, Refusal::isHostAlready);
    // Neighbours may lead without an Embassy of that level; the other lords need it.
    require(isNeighbour(lord->id) || hasEmbassy(*lord, embassyOfHost), Refusal::embassyOfSuccessorTooLow);
    // The old host steps down first, so that there are never two hosts. All checks are done by
    // now: a refusal between these two calls would leave the alliance without one.
    setRole(call.world, alliance, *alliance.find(call.lord.id), Member::ordinary);
    setRole(call.world, alliance, *successor, Member::host);
    note(call.world, alliance, Event::becameHost, {.source = lord->name});
}

/// Members take the place of a vice host, and vice hosts that of the host.
void useSceptre(Call& call)
{
    constexpr int sceptre = 144;
    // Asks for membership alone, not for a rank, since ordinary members may use the sceptre as
    // well. The checks below compare the roles.
    Alliance& alliance = ownAlliance(call, Refusal::noAlliance);
    Member& own = *alliance.find(call.lord.id);
    Member* const other = alliance.find(call.request.getInt("playerid"));
    const bool isForHost = call.request.getInt("replaceType") == 1;
    require(!isForHost || own.role == Member::viceHost, Refusal::onlyViceHostReplacesHost);
    // The other has to hold exactly the role that is wanted, and the own role has to be lower. A
    // vice host who asks to replace a vice host fails at the second condition, as both roles are
    // equal.
    require(other && own.role < other->role && other->role == (isForHost ? Member::host : Member::viceHost),
            Refusal::isNoViceHost);
    const Lord& replaced = *call.world.findLord(other->lord);
    require(isMissed(call.world, replaced), isForHost ? Refusal::hostIsNotAway : Refusal::viceHostIsNotAway);
    // Comes after the checks, so that a refused request costs no sceptre, and before the roles
    // change.
    useItem(call, sceptre);
    // The replaced lord becomes an ordinary member in both cases; a host doesn't turn into a vice
    // host. One leaves for one who comes, so the number of vice hosts can't grow here and
    // appoint's limit needs no check.
    setRole(call.world, alliance, *other, Member::ordinary);
    setRole(call.world, alliance, own, isForHost ? Member::host : Member::viceHost);
    note(call.world, alliance, isForHost ? Event::becameHost : Event::becameViceHost,
         {.source = call.lord.name});
    if (!isForHost)
    {
        note(call.world, alliance, Event::ceasedAsViceHost, {.source = replaced.name});
    }
    call.reply.body.set("iItemID", sceptre).set("replaceType", isForHost ? 1 : 0);
    announce(call.world, call.lord, {Change::items});
}

} // namespace practice
