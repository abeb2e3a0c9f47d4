#include "module/furnace/FurnaceLogic.h"

#include "conf/GameDefine.h"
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
    FightVO battle = battleWithGuards(FightVO::furnace, reply, std::move(guards));
    battle.aSoldierDead = fallenOf(battle.aSoldierInit, reply.getInts("aSoldierRemain"));
    battle.aSoldierRevival = reply.getInts("aSoldierRevival");
    battle.award = {PrizeVO(0, GameDefine::AwardType_Coin, reply.getInt("coins"), "")};
    return battle;
}

} // namespace

void FurnaceLogic::listen()
{
    addListener(ServerEventType::FURNACE_INFO, this, &FurnaceLogic::ansFurnaceInfo);
    addListener(ServerEventType::FURNACE_ATTACK, this, &FurnaceLogic::ansAttack);
    addListener(ServerEventType::FURNACE_RESET_CD, this, &FurnaceLogic::ansResetCD);
}

void FurnaceLogic::reqFurnaceInfo()
{
    MessageSender::ins().reqFurnaceInfo();
}

void FurnaceLogic::reqAttack(int hero, const std::vector<int>& soldiers)
{
    MessageSender::ins().reqFurnaceAttack(hero, soldiers);
}

void FurnaceLogic::reqResetCD()
{
    MessageSender::ins().reqFurnaceResetCD();
}

void FurnaceLogic::ansFurnaceInfo(const Message& reply)
{
    passOn(reply, LogicEventType::FURNACE_INFO);
}

void FurnaceLogic::ansAttack(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(PlugEventType::OPEN_FIGHT, battleOf(reply, L("0153017")));
        sendEvent(LogicEventType::FURNACE_ATTACK, reply);
    }
}

void FurnaceLogic::ansResetCD(const Message& reply)
{
    passOn(reply, LogicEventType::FURNACE_RESET_CD);
}
