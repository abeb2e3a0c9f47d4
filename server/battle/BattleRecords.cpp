/*
 * Turns the counts and blows of a battle into what messages carry: plain lists of numbers, and one
 * record for each blow in the order of the outcome.
 */
#include "server/battle/BattleRecords.h"

namespace practice::battle
{

std::vector<int> listTroops(const Troops& troops, bool isWild)
{
    // For savages the list's place 0 holds the kind firstWildKind, so whoever reads it must add
    // that offset to get the kind back.
    return {troops.begin() + (isWild ? firstWildKind : 0), troops.end()};
}

std::vector<Record> warSteps(const Outcome& outcome)
{
    std::vector<Record> steps;
    steps.reserve(outcome.blows.size());
    for (const Blow& blow : outcome.blows)
    {
        steps.push_back(Record::defaults("WarStep")
                            .set("iRoundID", blow.iRoundID)
                            .set("iASoldierID", blow.iASoldierID)
                            .set("iASoliderNum", blow.iASoliderNum)
                            .set("iDSoldierID", blow.iDSoldierID)
                            .set("iDSoliderNum", blow.iDSoliderNum)
                            .set("iHarmValue", blow.iHarmValue)
                            .set("iDeadNum", blow.iDeadNum)
                            .set("iPosition", 0)
                            .set("flag", blow.flag));
    }
    return steps;
}

} // namespace practice::battle
