/*
 * Stands between the roulette and the server: two requests go out without parameters, and each
 * kind of reply is passed on under a logic event of its own. listen() has to run before a reply
 * arrives for it to be passed on.
 */
#include "module/roulette/RouletteLogic.h"

#include "conf/LogicEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void RouletteLogic::listen()
{
    addListener(ServerEventType::ROULETTE_INFO, this, &RouletteLogic::ansRouletteInfo);
    addListener(ServerEventType::ROULETTE_RESULT, this, &RouletteLogic::ansRouletteResult);
}

void RouletteLogic::reqRouletteInfo()
{
    MessageSender::ins().reqRouletteInfo();
}

void RouletteLogic::reqRouletteResult()
{
    MessageSender::ins().reqRouletteResult();
}

void RouletteLogic::ansRouletteInfo(const Message& reply)
{
    passOn(reply, LogicEventType::ROULETTE_INFO);
}

void RouletteLogic::ansRouletteResult(const Message& reply)
{
    passOn(reply, LogicEventType::ROULETTE_RESULT);
}
