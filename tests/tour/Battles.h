#pragma once

#include "module/fight/FightVO.h"
#include "module/player/PlayerInfoLogic.h"
#include "server/battle/BattleRecords.h"

// Battles of the server's making, for those who want to watch some.

using practice::battle::Army;

inline Army armyOf(int countOfEachKind)
{
    Army army;
    army.troops.fill(countOfEachKind);
    return army;
}

/// What a replay gets to see of a battle.
inline FightVO record(FightVO::Type type, const Army& attacker, const Army& defender, unsigned luck = 1)
{
    namespace battle = practice::battle;
    const battle::Outcome outcome = battle::fight(attacker, defender, luck);
    const std::vector<Record> steps = battle::warSteps(outcome);
    return {.type = type,
            .aId = static_cast<int>(PlayerInfoLogic::ins().playerInfo.id),
            .aName = PlayerInfoLogic::ins().playerInfo.nickName,
            .aSoldierInit = battle::listTroops(outcome.attacker.initial),
            .dSoldierInit = battle::listTroops(outcome.defender.initial, defender.isWild),
            .aSoldierDead = battle::listTroops(outcome.attacker.dead),
            .dSoldierDead = battle::listTroops(outcome.defender.dead, defender.isWild),
            .fort = {defender.forts.begin(), defender.forts.end()},
            .steps = {steps.begin(), steps.end()},
            .result = static_cast<int>(outcome.result),
            .skipEnable = 1};
}
