/*
 * Turns a battle record into two sides with their numbers and a series of blows. The constructor
 * fills the sides, next walks through a copy of the steps, and bury takes the dead off. Call bury
 * for each blow before asking for another: next looks at who is left to decide whether the battle
 * goes on.
 */
#include "module/fight/FightCourse.h"

#include "config/BuildingDefine.h"
#include "module/fight/unit/UnitLook.h"

#include <algorithm>

namespace
{

constexpr int firstSoldier = 101; ///< Carriers and scouts never wait in camps.

void add(FightCourse::Side& side, std::vector<FightCourse::Unit>& units, const std::vector<int>& counts,
         int firstId)
{
    // The id follows from the position in the list, so empty positions are left out but still
    // counted: {0, 5, 0, 7} from 101 gives 102 with 5 and 104 with 7.
    for (int place = 0; const int count : counts)
    {
        const int id = firstId + place++;
        if (count > 0)
        {
            units.push_back({id, count});
            side.start += count;
        }
    }
    // start grows over several calls for the same side, so the defender's left covers troops and
    // forts together.
    side.left = side.start;
}

} // namespace

FightCourse::FightCourse(const FightVO& battle) : steps(battle.steps)
{
    const bool areSoldiers = battle.type == FightVO::city;
    add(invader, invader.troops, battle.aSoldierInit, BuildingDefine::MinID_Arms);
    add(defender, defender.troops, battle.dSoldierInit,
        areSoldiers ? BuildingDefine::MinID_Arms : firstSoldier);
    add(defender, defender.forts, battle.fort, BuildingDefine::MinID_ChengFang);
}

std::optional<FightCourse::Blow> FightCourse::next()
{
    while (nextStep < steps.size() && invader.left > 0 && defender.left > 0)
    {
        const WarStep& step = steps[nextStep++];
        if (step.iDSoldierID != -1)
        {
            const int dead = std::max(0, step.iDeadNum);
            // The shift drops the lowest bit: flags 2 and 3 mark a blow of the invader, others one
            // of the defender.
            return Blow{.isInvaders = step.flag >> 1 == 1,
                        .actor = UnitLook::lookOf(step.iASoldierID),
                        .target = UnitLook::lookOf(step.iDSoldierID),
                        .harm = step.iHarmValue,
                        .dead = dead,
                        .lastCount = std::max(0, step.iDSoliderNum) - dead};
        }
    }
    return std::nullopt;
}

void FightCourse::bury(const Blow& blow)
{
    Side& side = blow.isInvaders ? defender : invader;
    side.left = std::max<std::int64_t>(0, side.left - blow.dead);
}
