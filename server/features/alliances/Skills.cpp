/*
 * Turns the points that an alliance has put into attack and defence into bonuses, shows them, and
 * lets the host spend the free ones. Showing and spending both ask freeSkillPoints what is left,
 * so the number that the game displays is the one that a request has to match. Spending adds to
 * the alliance's two counters, from which the bonuses are worked out anew whenever they are asked
 * for.
 */
#include "server/features/alliances/Skills.h"

#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"
#include "server/features/alliances/Points.h"

namespace practice
{

namespace
{

Record describe(int value, int points)
{
    return Record::defaults("allianceAddItem").set("value", value).set("point", points);
}

} // namespace

int attackBonus(const Alliance& alliance)
{
    constexpr int perPoint = 10;
    // In tenths of a percent: three points give 30, which is 3 percent.
    return perPoint * alliance.attack;
}

int defenceBonus(const Alliance& alliance)
{
    constexpr int perPoint = 15;
    return perPoint * alliance.defence;
}

/// The last value tells the points that are left.
void showSkills(Call& call)
{
    const Alliance& alliance = ownAlliance(call, Refusal::noAllianceWithSkills);
    const int free = freeSkillPoints(alliance);
    // The three entries of "adds" have a fixed order: attack, defence, what is left. The last one
    // has no bonus, so it carries the free points as its value, too.
    call.reply.body.set("id", alliance.id)
        .set("rank", placeOf(call.world, zoneOf(call.lord.id), alliance))
        .set("score", alliance.points)
        .set("nextlevelscore", pointsForLevel(levelOf(alliance) + 1))
        .set("freeskillpoint", free)
        .set("adds",
             std::vector<Record>{describe(attackBonus(alliance), alliance.attack),
                                 describe(defenceBonus(alliance), alliance.defence), describe(free, free)});
}

/// For attack, for defence, and what would be left, which must be nothing.
void spendSkillPoints(Call& call)
{
    Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceToStrengthen, Member::host, Refusal::onlyHostStrengthens);
    const std::vector<int>& wishes = call.request.body.getInts("adds");
    const int free = freeSkillPoints(alliance);
    require(free > 0, Refusal::noSkillPoints);
    // The size is checked first, as the rest reads two entries; a third one is ignored. With 6
    // free points, 4 and 2 pass, while 4 and 1 are refused because one would be left. Negative
    // wishes are refused even if the sum fits, or points could be moved from one skill to the
    // other.
    require(wishes.size() >= 2 && wishes[0] >= 0 && wishes[1] >= 0 && wishes[0] + wishes[1] == free,
            Refusal::allSkillPointsAtOnce);
    alliance.attack += wishes[0];
    alliance.defence += wishes[1];
    note(call.world, alliance, Event::distributedPoints, {.source = call.lord.name});
}

} // namespace practice
