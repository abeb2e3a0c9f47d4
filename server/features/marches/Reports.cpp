/*
 * Builds the JSON that lords read about their armies and mails it. The small builders give pieces
 * that the missions put together into a report's content, and send() wraps this under the report's
 * kind and delivers it as text. Member names and the order of values in lists are what the reader
 * relies on, so neither can change freely.
 */
#include "server/features/marches/Reports.h"

#include "server/battle/BattleRecords.h"
#include "server/features/Mails.h"
#include "server/features/Prizes.h"

#include <algorithm>
#include <limits>

using Json = nlohmann::json;

namespace practice::reports
{

namespace
{

// The order carries the meaning: first all who came, then the dead, then the revived.
Json army(const battle::Losses& losses, bool isWild)
{
    Json stages = Json::array();
    for (const battle::Troops* const troops : {&losses.initial, &losses.dead, &losses.revived})
    {
        stages.push_back({{"ashArmy", battle::listTroops(*troops, isWild)}});
    }
    return {{"astArmyInfo", std::move(stages)}};
}

// Adds up one side's blows. The sum has 64 bits and is capped, so that a huge battle shows the
// largest int instead of overflowing.
int damage(const battle::Outcome& outcome, int flag)
{
    std::int64_t sum = 0;
    for (const battle::Blow& blow : outcome.blows)
    {
        sum += blow.flag == flag ? blow.iHarmValue : 0;
    }
    return static_cast<int>(std::min<std::int64_t>(sum, std::numeric_limits<int>::max()));
}

} // namespace

Json side(const Lord& lord, const City& city)
{
    return {{"iUin", lord.id}, {"szNick", lord.name}, {"szCityName", city.name}, {"iCityGrid", city.grid}};
}

Json prizes(const std::vector<Prize>& prizes)
{
    Json list = Json::array();
    for (const Prize& prize : prizes)
    {
        list.push_back({{"iHarvestID", prize.id},
                        {"iHarvestType", prize.type},
                        {"iHarvestData", prize.count},
                        {"szRemark", describe(prize).getText("info")}});
    }
    return list;
}

Json battle(const battle::Outcome& outcome, bool isWild)
{
    constexpr int position = 0;
    Json steps = Json::array();
    for (const battle::Blow& blow : outcome.blows)
    {
        // A row without names, so each value is known only by its place among the nine.
        steps.push_back({blow.iRoundID, blow.iASoldierID, blow.iASoliderNum, blow.iDSoldierID,
                         blow.iDSoliderNum, blow.iHarmValue, blow.iDeadNum, position, blow.flag});
    }
    return {{"astMainArmy", {army(outcome.attacker, false), army(outcome.defender, isWild)}},
            {"stWarSteps", std::move(steps)},
            {"iInvaderValue", damage(outcome, battle::attackerActs)},
            {"iTargetValue", damage(outcome, 0)},
            {"iWarResult", static_cast<int>(outcome.result)}};
}

void send(World& world, Lord& reader, const Report& report)
{
    const Json content{{report.kind, report.content}};
    // Names may contain broken UTF-8. Replacing it keeps dump() from throwing in the middle of a
    // march.
    std::string text = content.dump(-1, ' ', false, Json::error_handler_t::replace);
    // {"CUnitePara":{}} turns into "CUnitePara":{}, with a space in front.
    text.front() = ' '; // Games put the braces back, with a last member of their own.
    text.back() = ',';
    deliver(world, reader,
            {.type = Mail::report, .name = report.other, .title = report.title, .content = std::move(text)});
}

} // namespace practice::reports
