/*
 * Carries out a player's wish to found, leave or dissolve an alliance. Each handler puts its
 * refusals before the first change, so a refused call alters nothing. The changes then go through
 * join, remove and dissolve, which keep members, host and open petitions in step. A war bars both
 * ways out.
 */
#include "server/features/alliances/Foundation.h"

#include "engine/text/Letters.h"
#include "server/features/alliances/Diplomacy.h"
#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"
#include "server/game/Letters.h"

#include <algorithm>
#include <cctype>

namespace practice
{

namespace
{

/// Letters of any script, digits, and single blanks or underlines between them. The game cuts texts that hold
/// the name at apostrophes and bars.
bool isUsable(std::string_view name)
{
    // Bytes from 0x80 up pass as parts of letters beyond ASCII. The parameter is unsigned because
    // isalnum is undefined for negative values.
    const auto isLetter = [](unsigned char byte) { return byte >= 0x80 || std::isalnum(byte) != 0; };
    const auto isGap = [](char byte) { return byte == ' ' || byte == '_'; };
    const auto areGaps = [isGap](char one, char next) { return isGap(one) && isGap(next); };
    // front() and back() need a name that isn't empty, which checkName has made sure of before.
    return std::ranges::all_of(name, [&](char byte) { return isLetter(byte) || isGap(byte); }) &&
           std::ranges::adjacent_find(name, areGaps) == name.end() && !isGap(name.front()) &&
           !isGap(name.back()) && !engine::hasControls(name);
}

void checkName(World& world, int zone, const std::string& name)
{
    constexpr int longest = 20;
    require(!name.empty(), Refusal::allianceWithoutName);
    require(isUsable(name) && countLetters(name) <= longest, Refusal::unusableAllianceName);
    require(!findAlliance(world, zone, name), Refusal::allianceNameTaken);
}

} // namespace

void foundAlliance(Call& call)
{
    constexpr int embassyOfFounder = 3;
    constexpr int firstVisit = 60;
    const int zone = zoneOf(call.lord.id);
    const std::string& name = call.request.getText("name");
    require(!allianceOf(call.world, call.lord), Refusal::founderHasAlliance);
    require(hasEmbassy(call.lord, embassyOfFounder), Refusal::embassyTooLowToFound);
    checkName(call.world, zone, name);
    const int id = call.world.nextId();
    Alliance& alliance = alliancesIn(call.world, zone)[id];
    alliance.id = id;
    alliance.name = name;
    // From this time on followHabits lets lords visit. A 0 here would mean that nobody ever comes.
    alliance.nextVisit = call.world.now + firstVisit;
    join(call.world, alliance, call.lord);
    // The alliance is new, so the founder whom join has just added is its first and only member.
    alliance.members.front().role = Member::host;
    note(call.world, alliance, Event::founded, {.source = call.lord.name});
}

void leaveAlliance(Call& call)
{
    Alliance& alliance = ownAlliance(call, Refusal::noAllianceToLeave);
    require(alliance.hostId() != call.lord.id, Refusal::hostMustStay);
    require(!isAtWar(call.world, alliance), Refusal::warForbidsLeaving);
    remove(call.world, alliance, call.lord);
    // The alliance still exists here: its host can't leave, so remove never finds it empty and
    // dissolves it.
    note(call.world, alliance, Event::left, {.source = call.lord.name});
}

void dissolveAlliance(Call& call)
{
    const Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceToDissolve, Member::host, Refusal::onlyHostDissolves);
    require(!isAtWar(call.world, alliance), Refusal::warForbidsDissolving);
    // The alliance is erased in this call, so the reference to it must not be used afterwards.
    dissolve(call.world, zoneOf(call.lord.id), alliance.id);
}

} // namespace practice
