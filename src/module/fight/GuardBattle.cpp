/*
 * Fills a FightVO from a reply about a battle in which the player attacks guards.
 */
#include "module/fight/GuardBattle.h"

#include "module/player/PlayerInfoLogic.h"
#include "net/protocol/Message.h"

#include <utility>

FightVO battleWithGuards(FightVO::Type type, const Message& reply, std::string guards)
{
    const PlayerInfo& me = PlayerInfoLogic::ins().playerInfo;
    const std::vector<Record>& steps = reply.getList("warSteps");
    // The fields left out keep their defaults, such as dId 0 and an empty award. Each step's
    // record becomes a WarStep.
    return {.type = type,
            .aId = static_cast<int>(me.id),
            .aName = me.nickName,
            .dName = std::move(guards),
            .aSoldierInit = reply.getInts("aSoldierInit"),
            .dSoldierInit = reply.getInts("dSoldierInit"),
            .steps = {steps.begin(), steps.end()},
            .result = reply.getInt("warResult")};
}
