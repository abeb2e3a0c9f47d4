/*
 * Passes market orders and questions to the server and turns the replies into events and tips.
 * Each req method sends through MessageSender, and the answer reaches the matching ans method by
 * way of the events that listen registers. Only the market's offers are gathered here over several
 * replies; own offers and transports are passed on as they come. After a purchase, a withdrawal or
 * a change of the transports, the list concerned is asked for again.
 */
#include "module/market/buyAndSell/BuyAndSellLogic.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "module/market/buyAndSell/MarketResource.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

constexpr int goodsKind = GameDefine::AwardType_Resource; ///< The only one that the market trades.

// Read anew for each request, so a deal names the city that is current when it is sent.
int currentCity()
{
    return PlayerInfoLogic::ins().playerInfo.currentCityID;
}

} // namespace

void BuyAndSellLogic::listen()
{
    addListener(ServerEventType::MARKET_SOLD_LIST, this, &BuyAndSellLogic::ansSoldList);
    addListener(ServerEventType::MARKET_BUY_ITEM, this, &BuyAndSellLogic::ansMarketBuyItem);
    addListener(ServerEventType::MARKET_CREATE_DEAL, this, &BuyAndSellLogic::ansCreateDeal);
    addListener(ServerEventType::MARKET_CANCEL_DEAL, this, &BuyAndSellLogic::ansCancelDeal);
    addListener(ServerEventType::MARKET_MY_SOLD_LIST, this, &BuyAndSellLogic::ansMySoldList);
    addListener(ServerEventType::MARKET_CREATE_AUTO_TP, this, &BuyAndSellLogic::ansCreateAutoTp);
    addListener(ServerEventType::MARKET_CANCEL_AUTO_TP, this, &BuyAndSellLogic::ansCancelAutoTp);
    addListener(ServerEventType::MARKET_AUTO_TP_LIST, this, &BuyAndSellLogic::ansAutoTpList);
}

void BuyAndSellLogic::reqSoldList()
{
    constexpr int most = 200;
    // Count and collection are reset before the requests go out, because ansSoldList adds to both
    // reply by reply.
    ansCount = 0;
    marketSoldList.clear();
    for (const MarketResource& resource : marketResources)
    {
        MessageSender::ins().GetMarketSoldItems(goodsKind, resource.code, 0, 0, most);
    }
}

void BuyAndSellLogic::ansSoldList(const Message& reply)
{
    if (reply.isRefused())
    {
        return;
    }
    const std::vector<Record>& offers = reply.getList("solditems");
    // Offers stand in the order in which the replies arrive, which need not be that of
    // marketResources.
    marketSoldList.insert(marketSoldList.end(), offers.begin(), offers.end());
    // With four resources the first three replies only raise the count; the fourth sends the whole
    // collection in one event.
    if (++ansCount == static_cast<int>(marketResources.size()))
    {
        sendEvent(LogicEventType::MARKET_SOLD_LIST, marketSoldList);
    }
}

void BuyAndSellLogic::reqMarketBuyItem(int itemID)
{
    MessageSender::ins().ExchangeDeal(itemID, currentCity());
}

void BuyAndSellLogic::ansMarketBuyItem(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips(L("0105100"));
        // The offers gathered so far date from before the purchase.
        reqSoldList();
    }
}

void BuyAndSellLogic::reqCreateDeal(int type, int amount, int price)
{
    // Kind and city are filled in here; callers give the resource code, the amount and the price
    // for all of it.
    MessageSender::ins().CreateDeal(goodsKind, type, amount, price, currentCity());
}

void BuyAndSellLogic::ansCreateDeal(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips(L("0105101"));
    }
}

void BuyAndSellLogic::reqCancelDeal(int itemID)
{
    MessageSender::ins().RetreatDeal(itemID);
}

void BuyAndSellLogic::ansCancelDeal(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips(L("0105102"));
        reqMySoldList();
    }
}

void BuyAndSellLogic::reqMySoldList()
{
    MessageSender::ins().GetMyMarketSoldItems();
}

void BuyAndSellLogic::ansMySoldList(const Message& reply)
{
    // Sent on even when refused, so a listener has to look at isSuccess itself, as PendingView
    // does.
    sendEvent(LogicEventType::MARKET_MY_SOLD_LIST, reply);
}

void BuyAndSellLogic::reqCreateAutoTp(int fromCityId, int toCityId, int resId, int amount, int day, int time)
{
    MessageSender::ins().CreateAutoTrafficOrder(fromCityId, toCityId, resId, amount, day, time);
}

void BuyAndSellLogic::ansCreateAutoTp(const Message& reply)
{
    // Announced whatever the outcome: AutoTpView returns to its list on success and stays on the
    // form otherwise.
    sendEvent(LogicEventType::MARKET_CREATE_AUTO_TP, reply);
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips(L("0105103"));
        reqAutoTpList();
    }
}

void BuyAndSellLogic::reqCancelAutoTp(int index, const std::string& orderId)
{
    MessageSender::ins().CancelAutoTrafficOrder(index, orderId);
}

void BuyAndSellLogic::ansCancelAutoTp(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips(L("0105102"));
        reqAutoTpList();
    }
}

void BuyAndSellLogic::reqAutoTpList()
{
    MessageSender::ins().GetAutoTrafficOrderItems();
}

void BuyAndSellLogic::ansAutoTpList(const Message& reply)
{
    sendEvent(LogicEventType::MARKET_AUTO_TP_LIST, reply);
}
