/*
 * Keeps the server's offer, a rate and a remaining count, and sends the purchases. Both getters go
 * through known(), which asks for a missing offer and answers with zeros until onRate() has stored
 * one. A successful purchase updates the count and the balance, then has the city fetched again.
 */
#include "module/res/ResLogic.h"

#include "module/map/town/TownLogic.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/QCashLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void ResLogic::listen()
{
    addListener(ServerEventType::GET_BUY_RES_ITEM_INFO, this, &ResLogic::onRate);
    addListener(ServerEventType::USER_BUY_RES_ITEM, this, &ResLogic::onBought);
}

void ResLogic::forget()
{
    // The next getter will ask the server afresh.
    offer.reset();
}

void ResLogic::reqGetBuyResItem()
{
    constexpr int resources = 1;
    MessageSender::ins().GetBuyResItem(resources);
}

void ResLogic::reqBuyResItem(int itemID, int iCount)
{
    MessageSender::ins().GetBuyRItem(PlayerInfoLogic::ins().playerInfo.currentCityID, iCount, itemID);
}

int ResLogic::buyItemRate()
{
    return known().rate;
}

int ResLogic::buyItemCount()
{
    return known().restcount;
}

ResLogic::Offer ResLogic::known()
{
    if (!offer)
    {
        // The reply comes later, so this call still returns zeros, and each further call before it
        // arrives sends another request.
        reqGetBuyResItem();
    }
    return offer.value_or(Offer());
}

void ResLogic::onRate(const Message& reply)
{
    if (reply.isSuccess())
    {
        offer = {.rate = reply.getInt("rate"), .restcount = reply.getInt("max")};
    }
}

void ResLogic::onBought(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    // A count without its rate would pass for a complete offer, and known() would no longer ask.
    if (offer)
    {
        offer->restcount = reply.getInt("restcount");
    }
    QCashLogic::ins().setQcash(reply.getInt("rcash"));
    TownLogic::ins().reqCityInfo(); // Its stores are fuller. The balance comes along, for everybody to hear.
    MsgTips::ins().showMsgTips("buy res success");
}
