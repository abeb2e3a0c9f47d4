/*
 * Works out from a battle record which side is the player's and how it ended for them, and passes
 * portrait replies on. The judgements rest on comparing the attacker's id with the player's own.
 * listen has to run before a portrait is asked for, or nobody here hears the reply.
 */
#include "module/fight/FightLogic.h"

#include "conf/LogicEventType.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <stdexcept>

namespace
{

bool isMe(int playerId)
{
    // Compares by value even if one id is signed and the other is not, where a plain == would
    // convert first.
    return std::cmp_equal(PlayerInfoLogic::ins().playerInfo.id, playerId);
}

} // namespace

void FightLogic::listen()
{
    addListener(ServerEventType::PLAYER_SEX_AND_HEAD, this, &FightLogic::onPortrait);
}

void FightLogic::reqPlayerSexAndHead(int playerId)
{
    MessageSender::ins().reqPlayerSexAndHead(playerId);
}

FightLogic::MyResult FightLogic::getMyResult(const FightVO& data) const
{
    // Whoever is not the attacker counts as the defender, and a result outside the three cases
    // counts as won.
    switch (data.result)
    {
    case FightVO::defenderWon:
        return isMe(data.aId) ? lost : won;
    case FightVO::draw:
        return draw;
    case FightVO::attackerWon:
        return isMe(data.aId) ? won : lost;
    default:
        return won;
    }
}

bool FightLogic::invaderIsMe(const FightVO& data) const
{
    return data.type != FightVO::city || isMe(data.aId);
}

int FightLogic::getOtherPlayerId(const FightVO& data) const
{
    if (data.type != FightVO::city)
    {
        throw std::invalid_argument("未知的战斗结果参数");
    }
    return isMe(data.aId) ? data.dId : data.aId;
}

void FightLogic::onPortrait(const Message& reply)
{
    passOn(reply, LogicEventType::PLAYER_SEX_AND_HEAD);
}
