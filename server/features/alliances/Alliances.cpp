/*
 * Ties the alliances into the server. Requests reach their handlers through the table in
 * alliances(), while turn does what time brings: neighbours answer petitions and follow their
 * habits, and new lords are welcomed. nextTurn reads the same petitions and habits to tell when
 * the next of them is due. An operator can also move a lord by command. All of this works on the
 * state that World holds for each zone.
 */
#include "server/features/alliances/Alliances.h"

#include "net/ProtocolCode.h"
#include "server/features/alliances/Admission.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/alliances/Foundation.h"
#include "server/features/alliances/Habits.h"
#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"
#include "server/features/alliances/Profile.h"
#include "server/features/alliances/Ranks.h"
#include "server/features/alliances/Skills.h"
#include "server/features/alliances/Texts.h"

#include <algorithm>

namespace practice
{

namespace
{

/// Every alliance of every zone.
template<class AnyWorld, class Visit>
void forEachAlliance(AnyWorld& world, Visit visit)
{
    // AnyWorld may be const, so turn and nextTurn share this loop and alliancesIn picks the
    // fitting overload. The zones come from the map itself, so the overload that creates entries
    // adds none here. A visitor must not erase the alliance it is given, or the loop would go on
    // from a dead iterator.
    for (const auto& [zone, states] : world.zones)
    {
        for (auto& [id, alliance] : alliancesIn(world, zone))
        {
            visit(zone, alliance);
        }
    }
}

void turn(World& world)
{
    forEachAlliance(world,
                    [&world](int zone, Alliance& alliance)
                    {
                        answerLords(world, alliance);
                        answerAlliances(world, zone, alliance);
                    });
    for (const auto& [zone, states] : world.zones)
    {
        followHabits(world, zone);
    }
    for (auto& [id, lord] : world.lords)
    {
        // Stopping here relies on the order of the lords: a player who came after a neighbour
        // would not be welcomed.
        if (isNeighbour(id))
        {
            break; // They come after the players.
        }
        welcomeNewLord(world, lord);
    }
}

// Gives the earliest time at which a neighbour's answer or a habit is due, or never if nothing is.
std::int64_t nextTurn(const World& world)
{
    std::int64_t next = never;
    const auto wait = [&next](const std::vector<Petition>& petitions)
    {
        for (const Petition& petition : petitions)
        {
            // A time of 0 means that a player answers, and it would win against all real times.
            // With 0, 500 and 300 the result has to be 300.
            next = petition.answerTime == 0 ? next : std::min(next, petition.answerTime);
        }
    };
    forEachAlliance(world,
                    [&wait](int, const Alliance& alliance)
                    {
                        wait(alliance.applications);
                        wait(alliance.invitations);
                        wait(alliance.proposals);
                    });
    for (const auto& [zone, states] : world.zones)
    {
        next = std::min(next, nextHabit(world, zone));
    }
    return next;
}

/// Puts a lord into an alliance, with a role of the game's, or without a name out of theirs:
/// /operator/alliance?lord=Wendel&name=Oakshield&role=9
void placeLord(const WebCall& call)
{
    Lord& lord = call.lord();
    Alliance* const wanted = findAlliance(call.world, zoneOf(lord.id), call.text("name"));
    const int role = call.number("role", Member::ordinary);
    // An empty name takes the lord out of an alliance, so only a name that was given and not found
    // is an error.
    if (!wanted && !call.text("name").empty())
    {
        throw WebError("there is no alliance of that name");
    }
    // The cast to Member::Role further down takes any number, so others have to stop here. Both
    // checks come before the first change, and a refused command leaves the lord where he was.
    if (role != Member::ordinary && role != Member::viceHost && role != Member::host)
    {
        throw WebError("role is 0, 1 or 9");
    }
    Alliance* const present = allianceOf(call.world, lord);
    // A lord who is in the wanted alliance already stays there and just gets the role. Anybody
    // else has to leave first, because standingOf reports only the first alliance that lists him.
    if (present && present != wanted)
    {
        remove(call.world, *present, lord);
    }
    if (wanted)
    {
        appoint(call.world, *wanted, lord, static_cast<Member::Role>(role));
    }
}

} // namespace

Feature alliances()
{
    // Designated initialisers have to keep the order in which Feature declares its fields.
    return {.name = "alliances",
            .answers = {{ProtocolCode::GetAllianceInfo, showProfile},
                        {ProtocolCode::GetAllianceMembers, listMembers},
                        {ProtocolCode::GetAllianceList, listAlliances},
                        {ProtocolCode::GetAllianceApplyInfo, listPetitions},
                        {ProtocolCode::JoinAlliance, applyToJoin},
                        {ProtocolCode::ProcessAllianceApply, answerApplication},
                        {ProtocolCode::InviteJoinAlliance, invite},
                        {ProtocolCode::ProcessAllianceInvite, answerInvitation},
                        {ProtocolCode::CreateAlliance, foundAlliance},
                        {ProtocolCode::QuitAlliance, leaveAlliance},
                        {ProtocolCode::DelAlliance, dissolveAlliance},
                        {ProtocolCode::KickAllianceMember, dismissMember},
                        {ProtocolCode::ChgUserAllianceRank, changeRank},
                        {ProtocolCode::ChangeAllianceMaster, handOver},
                        {ProtocolCode::UseWand, useSceptre},
                        {ProtocolCode::GetAllianceDesc, showTexts},
                        {ProtocolCode::UpdateAllianceDesc, changeTexts},
                        {ProtocolCode::GetAllianceSkills, showSkills},
                        {ProtocolCode::UpdateAlliancePoint, spendSkillPoints},
                        {ProtocolCode::ReqFriendAlliance, proposeFriendship},
                        {ProtocolCode::SetFriendAlliance, answerProposal},
                        {ProtocolCode::SetEnemyAlliance, declareEnmity},
                        {ProtocolCode::FreeAllianceRelation, endRelation},
                        {ProtocolCode::GetDiDuiAllianceInfo, showRelations},
                        {ProtocolCode::GetAllianceLogs, showJournal},
                        {ProtocolCode::GetAllianceWarLogs, showWarLog}},
            .turn = turn,
            .nextTurn = nextTurn,
            .commands = {{"alliance", placeLord}}};
}

} // namespace practice
