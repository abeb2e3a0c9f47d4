/*
 * Asks the server for the tiers of the offer and keeps them. A successful reply replaces the list
 * before ACT_SURPRISETOPUPOFFER_INFO goes out, so listeners can read it at once; a failed one
 * changes nothing.
 */
#include "module/act/SurpriseTopupOfferLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void SurpriseTopupOfferLogic::listen()
{
    addListener(PlugEventType::OPER_SURPRISETOPUPOFFER, this, &SurpriseTopupOfferLogic::reqStoInfo);
    addListener(ServerEventType::SURPRISETOPUPOFFERINFO, this, &SurpriseTopupOfferLogic::openHand);
}

void SurpriseTopupOfferLogic::reqStoInfo()
{
    MessageSender::ins().sendSurpriseTopupOfferInfo();
}

void SurpriseTopupOfferLogic::openHand(const Message& reply)
{
    if (reply.isSuccess())
    {
        surpriseTopupOfferInfoObj = reply.getList("stoArr");
        sendEvent(LogicEventType::ACT_SURPRISETOPUPOFFER_INFO);
    }
}
