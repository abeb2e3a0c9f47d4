#include "module/tower/TowerLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/fight/GuardBattle.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <utility>

namespace
{

FightVO battleOf(const Message& reply, std::string guards)
{
    FightVO battle = battleWithGuards(FightVO::tower, reply, std::move(guards));
    battle.aSoldierDead = fallenOf(battle.aSoldierInit, reply.getInts("aSoldierRemain"));
    battle.skipEnable = 1;
    for (const Record& prize : reply.getList("currentPrize"))
    {
        battle.award.emplace_back(prize.getInt("prizeid"), prize.getInt("type"), prize.getInt("count"),
                                  prize.getText("info"));
    }
    return battle;
}

} // namespace

void TowerLogic::listen()
{
    addListener(ServerEventType::TOWER_MARCH, this, &TowerLogic::onMarched);
    addListener(ServerEventType::TOWER_ATTACK, this, &TowerLogic::onAttacked);
    addListener(ServerEventType::TOWER_BREAK, this, &TowerLogic::onBroken);
    addListener(ServerEventType::TOWER_RANK_INFO, this, &TowerLogic::onRanking);
    addListener(ServerEventType::TOWER_REVIVAL, this, &TowerLogic::onRevived);
    addListener(ServerEventType::TOWER_INFO, this, &TowerLogic::onInfo);
    addListener(ServerEventType::TOWER_AUTO_ATTACK, this, &TowerLogic::onAutoAttack);
}

void TowerLogic::reqTowerInfo()
{
    MessageSender::ins().reqTowerInfo();
}

void TowerLogic::reqMarch(int type, int hero, const std::vector<int>& soldiers)
{
    MessageSender::ins().reqTowerMarch(type, hero, soldiers);
}

void TowerLogic::reqAttack(int type)
{
    MessageSender::ins().reqTowerAttack(type);
}

void TowerLogic::reqBreak()
{
    MessageSender::ins().reqTowerBreak();
}

void TowerLogic::reqRankInfo(int key, std::string_view value)
{
    MessageSender::ins().reqTowerRankInfo(key, value);
}

void TowerLogic::reqRevival()
{
    MessageSender::ins().reqTowerRevival();
}

void TowerLogic::reqAutoAttack(int type)
{
    MessageSender::ins().reqTowerAutoAttack(type);
}

void TowerLogic::onMarched(const Message& reply)
{
    if (reply.isSuccess())
    {
        reqAttack(0);
    }
}

void TowerLogic::onAttacked(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(PlugEventType::OPEN_FIGHT, battleOf(reply, L("0155012")));
        sendEvent(LogicEventType::TOWER_ATTACK, reply);
    }
}

void TowerLogic::onInfo(const Message& reply)
{
    passOn(reply, LogicEventType::TOWER_INFO);
}

void TowerLogic::onBroken(const Message& reply)
{
    passOn(reply, LogicEventType::TOWER_BREAK);
}

void TowerLogic::onRanking(const Message& reply)
{
    passOn(reply, LogicEventType::TOWER_RANK_INFO);
}

void TowerLogic::onRevived(const Message& reply)
{
    passOn(reply, LogicEventType::TOWER_REVIVAL);
}

void TowerLogic::onAutoAttack(const Message& reply)
{
    passOn(reply, LogicEventType::TOWER_AUTO_ATTACK);
}
