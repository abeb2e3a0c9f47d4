#pragma once

#include "module/fight/PrizeVO.h"

#include <algorithm>
#include <string>
#include <vector>

/// One step of a battle: somebody strikes, or is still on the way.
struct WarStep
{
    WarStep() = default;
    explicit WarStep(const Record& step)
        : iASoldierID(step.getInt("iASoldierID")), iDSoldierID(step.getInt("iDSoldierID")),
          iDSoliderNum(step.getInt("iDSoliderNum")), iHarmValue(step.getInt("iHarmValue")),
          iDeadNum(step.getInt("iDeadNum")), flag(step.getInt("flag"))
    {
    }

    int iASoldierID = 0;
    int iDSoldierID = -1; ///< -1: nobody is hit.
    int iDSoliderNum = 0; ///< How many stood there before.
    int iHarmValue = 0;
    int iDeadNum = 0;
    int flag = 0; ///< 2 and 3: the attacker acts.
};

/// Who is missing afterwards, by kind. A kind that one of the lists lacks has nobody in it.
inline std::vector<int> fallenOf(const std::vector<int>& before, const std::vector<int>& after)
{
    std::vector<int> fallen = before;
    for (std::size_t kind = 0; kind < std::min(before.size(), after.size()); ++kind)
    {
        fallen[kind] = std::max(0, std::max(0, before[kind]) - std::max(0, after[kind]));
    }
    return fallen;
}

/// A battle that the server has fought, for those who want to watch it. It travels with
/// "plug_event_open_fight".
///
/// Troops are counts by their kinds, see MissionLogic. Camps and challenges have no carriers and scouts:
/// their lists begin with what looks like a Pikeman.
struct FightVO
{
    enum Type
    {
        camp = 1,
        city = 2, ///< Between two players.
        force = 3,
        furnace = 4,
        tower = 5
    };

    enum Result
    {
        attackerWon,
        defenderWon,
        draw
    };

    int type = force;
    int aId = 0;
    int dId = 0; ///< 0: no player.
    std::string aName;
    std::string dName;
    int aGridId = 0; ///< 0: nowhere on the world map.
    int dGridId = 0;
    std::vector<int> aSoldierInit;
    std::vector<int> dSoldierInit;
    std::vector<int> aSoldierDead;
    std::vector<int> dSoldierDead;
    std::vector<int> aSoldierRevival;
    std::vector<int> dSoldierRevival;
    std::vector<int> fort; ///< The defender's, from the trap on.
    std::vector<WarStep> steps;
    int result = attackerWon;
    std::vector<PrizeVO> award;
    int skipEnable = 0;
};
