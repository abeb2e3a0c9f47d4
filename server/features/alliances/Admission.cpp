/*
 * Handles the two ways into an alliance: a lord applies and an officer answers, or an officer
 * invites and the lord answers. Each open question is a Petition kept with the alliance, not with
 * the lord. Requests are checked completely before they change anything. answerLords() settles the
 * petitions whose time has come, through the same helpers that serve the requests. An invitation
 * also shows up as a mail, which is made from the petition at each reading, and declining that
 * mail erases the petition.
 */
#include "server/features/alliances/Admission.h"

#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"
#include "server/features/alliances/Points.h"

#include <algorithm>

namespace practice
{

namespace
{

// What "flag" means in a request. For an officer who invites, no takes the invitation back.
enum Answer
{
    yes = 0,
    no = 1
};

// Gives the end of the list if there is none. Whoever erases the result must know that the
// petition is there.
auto findPetition(std::vector<Petition>& petitions, int id)
{
    return std::ranges::find(petitions, id, &Petition::id);
}

bool holds(const std::vector<Petition>& petitions, int id)
{
    return std::ranges::count(petitions, id, &Petition::id) > 0;
}

/// Rulers take only lords of whom they have heard.
bool isWelcome(World& world, const Alliance& alliance, const Lord& lord)
{
    constexpr int famousLevel = 5;
    constexpr int rulersPrestige = 500'000;
    // Either is enough: a lord of level 5 is welcome everywhere, one of level 4 only where the
    // host has less than 500,000 prestige.
    return lord.level >= famousLevel || world.findLord(alliance.hostId())->prestige < rulersPrestige;
}

// The officer is just a name, so that an answer by a player and one by the alliance itself take
// the same way.
void admit(World& world, Alliance& alliance, Lord& lord, const std::string& officer)
{
    join(world, alliance, lord);
    note(world, alliance, Event::welcomed, {.source = officer, .target = lord.name, .targetId = lord.id});
    deliver(world, lord,
            {.name = officer,
             .title = "Welcome to " + alliance.name,
             .content =
                 "We have talked about your application, and everybody has nodded. You are one of us now. "
                 "Come in, the soup is hot!"});
}

void turnDown(World& world, Alliance& alliance, Lord& lord, const std::string& officer)
{
    // The application must still be in the list: answerApplication() checks that, and
    // answerByThemselves() gets its lord from the list itself.
    alliance.applications.erase(findPetition(alliance.applications, lord.id));
    note(world, alliance, Event::turnedDown, {.source = officer, .target = lord.name, .targetId = lord.id});
    deliver(world, lord,
            {.name = officer,
             .title = "Your application to " + alliance.name,
             .content =
                 "Thank you for thinking of us. We can't take you right now. Become famous, make friends, "
                 "and ask again!"});
}

// For applications that no officer has answered in time. A full alliance turns down even a lord
// who is welcome.
void answerByThemselves(World& world, Alliance& alliance, Lord& lord)
{
    const std::string officer = speakerOf(world, alliance).name;
    const bool isAccepted = hasRoom(alliance) && isWelcome(world, alliance, lord);
    isAccepted ? admit(world, alliance, lord, officer) : turnDown(world, alliance, lord, officer);
}

// No letter goes out here, unlike in admit(): it is the lord who has accepted, and the journal
// names them as the one who acts.
void enterInvited(World& world, Alliance& alliance, Lord& lord)
{
    join(world, alliance, lord);
    note(world, alliance, Event::joined, {.source = lord.name});
}

/// Whether the invitation is on its way; a lord who can't be invited is no mistake of the request.
bool sendInvitation(const Call& call, Alliance& alliance, Lord* guest)
{
    constexpr std::size_t mostInvitations = 20;
    // An unknown name or a lord with an alliance leads to a 0 in the reply. The checks below
    // refuse the request instead.
    if (!guest || standingOf(call.world, *guest).alliance != 0)
    {
        return false;
    }
    require(!holds(alliance.invitations, guest->id), Refusal::invitedAlready);
    // Counts the open invitations only: with 19 another may go out, with 20 none until one is
    // answered or withdrawn.
    require(alliance.invitations.size() < mostInvitations, Refusal::tooManyInvitations);
    // Neighbours can be invited without an embassy.
    require(isNeighbour(guest->id) || hasEmbassy(*guest, 1), Refusal::embassyOfGuestTooLow);
    inviteLord(call.world, alliance, call.lord, *guest);
    return true;
}

/// False for a name that nobody has. The guest may have answered meanwhile: then it is gone already.
bool withdrawInvitation(Alliance& alliance, const Lord* guest)
{
    // Without a guest nothing matches. With one, finding no invitation is fine, and the answer is
    // still true.
    std::erase_if(alliance.invitations,
                  [guest](const Petition& each) { return guest && each.id == guest->id; });
    return guest != nullptr;
}

Record describe(const Petition& petition, const std::string& name)
{
    return Record::defaults("a_apply_list")
        .set("applyform", Record::defaults("a_applyform").set("id", petition.id).set("time", petition.time))
        .set("name", name);
}

// Names are looked up without a check, so petitions must not outlast their lords.
std::vector<Record> describeLords(World& world, const std::vector<Petition>& petitions)
{
    std::vector<Record> records;
    std::ranges::transform(petitions, std::back_inserter(records),
                           [&world](const Petition& petition)
                           { return describe(petition, world.findLord(petition.id)->name); });
    return records;
}

// Here the petition's id is that of an alliance in the zone, not of a lord. It has to exist there,
// as its name is read without a check.
std::vector<Record> describeAlliances(World& world, int zone, const std::vector<Petition>& petitions)
{
    std::vector<Record> records;
    std::ranges::transform(petitions, std::back_inserter(records),
                           [&world, zone](const Petition& petition)
                           { return describe(petition, findAlliance(world, zone, petition.id)->name); });
    return records;
}

} // namespace

int countApplications(const World& world, const Lord& lord)
{
    // Applications lie with the alliances, so all those in the lord's zone are searched. Each
    // counts once at most.
    return static_cast<int>(std::ranges::count_if(alliancesIn(world, zoneOf(lord.id)),
                                                  [&lord](const auto& each)
                                                  { return holds(each.second.applications, lord.id); }));
}

void applyToJoin(Call& call)
{
    constexpr int mostOfLord = 5;
    constexpr std::size_t mostOfAlliance = 50;
    require(!allianceOf(call.world, call.lord), Refusal::applicantHasAlliance);
    require(hasEmbassy(call.lord, 1), Refusal::embassyTooLowToJoin);
    Alliance* const alliance = findAlliance(call.world, zoneOf(call.lord.id), call.request.getInt("id"));
    require(alliance, Refusal::noAllianceToJoin);
    require(!holds(alliance->applications, call.lord.id), Refusal::appliedAlready);
    require(hasRoom(*alliance), Refusal::allianceIsFull);
    // The limit is tested before adding: with 4 open applications the fifth is accepted, with 5
    // the next is refused.
    require(countApplications(call.world, call.lord) < mostOfLord, Refusal::tooManyApplications);
    require(alliance->applications.size() < mostOfAlliance, Refusal::tooManyApplicants);
    // The time for an answer is fixed now. If no officer has decided by then, answerLords() does.
    alliance->applications.push_back(
        {.id = call.lord.id, .time = call.world.now, .answerTime = answerTimeOf(call.world, *alliance)});
    note(call.world, *alliance, Event::applied, {.source = call.lord.name});
}

void answerApplication(Call& call)
{
    Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceToAdmit, Member::viceHost, Refusal::onlyOfficersAdmit);
    Lord* const applicant = call.world.findLord(call.request.getInt("userid"));
    // A lord who isn't found counts as one without an alliance, so that the refusal is the one for
    // a missing application. A member of this very alliance gets past the first check, too, and
    // then needs an open application like the others.
    const int joined = applicant ? standingOf(call.world, *applicant).alliance : 0;
    require(joined == 0 || joined == alliance.id, Refusal::applicantJoinedElsewhere);
    require(applicant && holds(alliance.applications, applicant->id), Refusal::noSuchApplication);
    // Whatever isn't 0 turns the lord down. That needs no free place, so the room is checked only
    // afterwards.
    if (call.request.getInt("flag") != yes)
    {
        turnDown(call.world, alliance, *applicant, call.lord.name);
        return;
    }
    require(hasRoom(alliance), Refusal::noPlaceForApplicant);
    admit(call.world, alliance, *applicant, call.lord.name);
}

// Checks nothing itself: for an officer's request sendInvitation() has done so. The mail gets its
// own number here, by which declineInvitations() finds the invitation later.
void inviteLord(World& world, Alliance& alliance, const Lord& officer, const Lord& guest)
{
    alliance.invitations.push_back({.id = guest.id,
                                    .time = world.now,
                                    .answerTime = answerTimeOf(world, guest),
                                    .mail = world.nextId()});
    note(world, alliance, Event::invited,
         {.source = officer.name, .target = guest.name, .targetId = guest.id});
}

/// Answers 1, or 0 when nobody of that name can be invited.
void invite(Call& call)
{
    Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceToInviteTo, Member::viceHost, Refusal::onlyOfficersInvite);
    Lord* const guest = call.world.findLord(zoneOf(call.lord.id), call.request.getText("name"));
    // Only 1 withdraws; every other flag invites. Withdrawing works for a guest who has joined an
    // alliance meanwhile, as that is checked only for sending.
    const bool isDone = call.request.getInt("flag") == no ? withdrawInvitation(alliance, guest)
                                                          : sendInvitation(call, alliance, guest);
    call.reply.body.set("name", isDone ? 1 : 0);
}

void answerInvitation(Call& call)
{
    require(!allianceOf(call.world, call.lord), Refusal::guestHasAlliance);
    Alliance* const alliance = findAlliance(call.world, zoneOf(call.lord.id), call.request.getInt("id"));
    require(alliance, Refusal::noAllianceInvites);
    // Used again only for declining, where nothing has touched the list in between.
    const auto invitation = findPetition(alliance->invitations, call.lord.id);
    require(invitation != alliance->invitations.end(), Refusal::noSuchInvitation);
    if (call.request.getInt("flag") == yes)
    {
        // A refusal here leaves the invitation open, so the lord can try again when there is room.
        require(hasRoom(*alliance), Refusal::noPlaceForGuest);
        enterInvited(call.world, *alliance, call.lord);
    }
    else
    {
        alliance->invitations.erase(invitation);
    }
    call.reply.body.set("id", alliance->id);
}

void listPetitions(Call& call)
{
    const int zone = zoneOf(call.lord.id);
    const Alliance& alliance = ledAlliance(call, Refusal::noAllianceWithPetitions, Member::viceHost,
                                           Refusal::onlyOfficersSeePetitions);
    std::vector<int> prestige;
    // Must keep the order of the applications: "pointlist" and "joinlist" are made from the same
    // list, and entries at the same place belong together.
    std::ranges::transform(alliance.applications, std::back_inserter(prestige),
                           [&call](const Petition& each) { return call.world.findLord(each.id)->prestige; });
    Record info = call.reply.getRecord("applyinfo");
    info.set("id", alliance.id)
        .set("joinlist", describeLords(call.world, alliance.applications))
        .set("pointlist", std::move(prestige))
        .set("invitelist", describeLords(call.world, alliance.invitations))
        .set("leaguelist", describeAlliances(call.world, zone, alliance.proposals));
    call.reply.body.set("applyinfo", std::move(info));
}

// Applications come before invitations. If one place is left and one of each is due, a welcome
// applicant gets it and the invitation is dropped.
void answerLords(World& world, Alliance& alliance)
{
    // Goes by the lords' ids and looks each petition up again, as turning a lord down erases an
    // entry and moves those behind it.
    for (const int id : dueNow(alliance.applications, world.now))
    {
        answerByThemselves(world, alliance, *world.findLord(id));
    }
    for (const int id : dueNow(alliance.invitations, world.now))
    {
        Lord& guest = *world.findLord(id);
        // Asked anew for each guest, since the one before may have taken the last place. Without
        // room the invitation disappears with neither a letter nor a note in the journal.
        hasRoom(alliance) ? enterInvited(world, alliance, guest)
                          : void(alliance.invitations.erase(findPetition(alliance.invitations, id)));
    }
}

// Nothing is stored as mail: once the invitation is answered, withdrawn or settled, its mail is
// gone from the next list as well.
std::vector<Mail> invitationsTo(const World& world, const Lord& lord)
{
    std::vector<Mail> mails;
    for (const auto& [id, alliance] : alliancesIn(world, zoneOf(lord.id)))
    {
        for (const Petition& invitation : alliance.invitations)
        {
            if (invitation.id == lord.id)
            {
                // The mail has the number given to the invitation, so it stays the same at each
                // reading. The id in the title is the alliance's.
                mails.push_back({.id = invitation.mail,
                                 .type = Mail::invitation,
                                 .subtype = Mail::toAlliance,
                                 .name = alliance.name,
                                 .title = "a'b'c'" + alliance.name + "'d'e'f'" + std::to_string(id) + "'",
                                 .time = invitation.time});
            }
        }
    }
    return mails;
}

int declineInvitations(World& world, const Lord& lord, const std::vector<std::int64_t>& mails)
{
    std::size_t count = 0;
    for (auto& [id, alliance] : alliancesIn(world, zoneOf(lord.id)))
    {
        // Both must fit, the lord and the mail, so the number of somebody else's invitation does
        // nothing. Numbers of other mails are passed over, and the result can be smaller than the
        // list.
        count += std::erase_if(alliance.invitations, [&](const Petition& each)
                               { return each.id == lord.id && std::ranges::count(mails, each.mail) > 0; });
    }
    return static_cast<int>(count);
}

} // namespace practice
