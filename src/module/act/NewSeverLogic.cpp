/*
 * Asks the server for the event's periods and stores those of a successful reply before
 * ACT_NEWSEVER_INFO goes out; a failed reply keeps the old ones and sends nothing.
 */
#include "module/act/NewSeverLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void NewSeverLogic::listen()
{
    addListener(PlugEventType::ACT_NEWSEVER, this, &NewSeverLogic::request);
    addListener(ServerEventType::NEWSEVER, this, &NewSeverLogic::openHander);
}

void NewSeverLogic::request()
{
    MessageSender::ins().sendNewSeverInfo();
}

void NewSeverLogic::openHander(const Message& reply)
{
    if (reply.isSuccess())
    {
        newSeverActArr = readActs(reply);
        sendEvent(LogicEventType::ACT_NEWSEVER_INFO);
    }
}
