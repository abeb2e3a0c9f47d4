#include "module/force/ForceLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/fight/GuardBattle.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

FightVO battleOf(const Message& reply)
{
    const std::vector<Record>& prizes = reply.getList("prizes");
    FightVO battle = battleWithGuards(FightVO::force, reply, reply.getText("levelName"));
    battle.aSoldierDead = reply.getInts("aSoldierDead");
    battle.dSoldierDead = reply.getInts("dSoldierDead");
    battle.aSoldierRevival = reply.getInts("aSoldierRevival");
    battle.dSoldierRevival = reply.getInts("dSoldierRevival");
    battle.award = {prizes.begin(), prizes.end()};
    battle.skipEnable = reply.getInt("skipEnable");
    return battle;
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
    passOn(reply, LogicEventType::FORCE_MAP_INFO);
}

void ForceLogic::onLevel(const Message& reply)
{
    passOn(reply, LogicEventType::FORCE_LEVEL_INFO);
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
    passOn(reply, LogicEventType::FORCE_RESET_TIMES);
}
