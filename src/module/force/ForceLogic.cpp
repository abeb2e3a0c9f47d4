#include "module/force/ForceLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/fight/FightVO.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

FightVO battleOf(const Message& reply)
{
    const PlayerInfo& me = PlayerInfoLogic::ins().playerInfo;
    const std::vector<Record>& steps = reply.getList("warSteps");
    const std::vector<Record>& prizes = reply.getList("prizes");
    return {.type = FightVO::force,
            .aId = static_cast<int>(me.id),
            .aName = me.nickName,
            .dName = reply.getText("levelName"),
            .aSoldierInit = reply.getInts("aSoldierInit"),
            .dSoldierInit = reply.getInts("dSoldierInit"),
            .aSoldierDead = reply.getInts("aSoldierDead"),
            .dSoldierDead = reply.getInts("dSoldierDead"),
            .aSoldierRevival = reply.getInts("aSoldierRevival"),
            .dSoldierRevival = reply.getInts("dSoldierRevival"),
            .steps = {steps.begin(), steps.end()},
            .result = reply.getInt("warResult"),
            .award = {prizes.begin(), prizes.end()},
            .skipEnable = reply.getInt("skipEnable")};
}

} // namespace

void ForceLogic::listen()
{
    addListener(ServerEventType::FORCE_MAP_INFO, this, &ForceLogic::onMap);
    addListener(ServerEventType::FORCE_LEVEL_INFO, this, &ForceLogic::onLevel);
    addListener(ServerEventType::FORCE_ATTACK, this, &ForceLogic::onAttack);
    addListener(ServerEventType::FORCE_RESET_TIMES, this, &ForceLogic::onNewTimes);
}

void ForceLogic::reqMapInfo(int mapId, int typeId)
{
    MessageSender::ins().reqForceMapInfo(mapId, typeId);
}

void ForceLogic::reqLevelInfo(int levelId)
{
    MessageSender::ins().reqForceLevelInfo(levelId);
}

void ForceLogic::reqAttack(int levelId, int hero, const std::vector<int>& soldiers)
{
    MessageSender::ins().reqForceAttack(levelId, hero, soldiers);
}

void ForceLogic::reqResetTimes(int levelId)
{
    MessageSender::ins().reqForceResetTimes(levelId);
}

void ForceLogic::onMap(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(LogicEventType::FORCE_MAP_INFO, reply);
    }
}

void ForceLogic::onLevel(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(LogicEventType::FORCE_LEVEL_INFO, reply);
    }
}

void ForceLogic::onAttack(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(PlugEventType::OPEN_FIGHT, battleOf(reply));
        sendEvent(LogicEventType::FORCE_ATTACK);
    }
}

void ForceLogic::onNewTimes(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(LogicEventType::FORCE_RESET_TIMES, reply);
    }
}
