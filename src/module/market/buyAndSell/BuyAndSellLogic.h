#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "net/protocol/Record.h"

#include <string>
#include <vector>

struct Message;

/// Trades on the resource market, and plans transports between the player's cities. The server decides; what
/// it answers is announced to the screens.
class BuyAndSellLogic : public Logic, public Singleton<BuyAndSellLogic>
{
public:
    void listen() override;

    /// Asks for the offers of all four resources; they are announced together.
    void reqSoldList();
    void reqMarketBuyItem(int itemID);

    /// `type`: a resource as the market numbers it, see MarketResource. `price`: for all of it.
    void reqCreateDeal(int type, int amount, int price);
    void reqCancelDeal(int itemID);
    void reqMySoldList();

    void reqCreateAutoTp(int fromCityId, int toCityId, int resId, int amount, int day, int time);
    void reqCancelAutoTp(int index, const std::string& orderId);
    void reqAutoTpList();

private:
    void ansSoldList(const Message& reply);
    void ansMarketBuyItem(const Message& reply);
    void ansCreateDeal(const Message& reply);
    void ansCancelDeal(const Message& reply);
    void ansMySoldList(const Message& reply);
    void ansCreateAutoTp(const Message& reply);
    void ansCancelAutoTp(const Message& reply);
    void ansAutoTpList(const Message& reply);

    int ansCount = 0; ///< Replies since the list was asked for.
    std::vector<Record> marketSoldList;
};
