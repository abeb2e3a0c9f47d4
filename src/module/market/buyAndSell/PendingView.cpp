/*
 * Lists the player's own offers with the time left for each and lets them be withdrawn. It fills
 * in the settings of OfferList and turns the records of each successful reply into rows. The time
 * left is text worked out once per reply, so it changes only when the list is filled again.
 */
#include "module/market/buyAndSell/PendingView.h"

#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <algorithm>

PendingView::PendingView()
{
    // OfferList reads these when it sets up, hence the constructor. bottom keeps its default of
    // 940, as no pager stands below this list.
    order = ProtocolCode::RetreatDeal;
    orderDone = ServerEventType::MARKET_CANCEL_DEAL;
    lastColumnId = "0105023";
    action = {.picture = "comp_button_blue_135_69",
              .caption = L("0105024"),
              .size = 17,
              .isOrder = true,
              .name = "withdraw"};
}

std::string PendingView::timeLeft(std::int64_t postedAt, std::int64_t now)
{
    constexpr std::int64_t lifetime = 24 * 3600;
    // Held at 0 after 24 hours. Posted 3725 seconds ago, an offer has 82675 left, shown as "22h
    // 57m 55".
    const std::int64_t seconds = std::max<std::int64_t>(lifetime - (now - postedAt), 0);
    return std::to_string(seconds / 3600) + "h " + std::to_string(seconds / 60 % 60) + "m " +
           std::to_string(seconds % 60);
}

void PendingView::addListeners()
{
    OfferList::addListeners();
    addListener(LogicEventType::MARKET_MY_SOLD_LIST, this, &PendingView::onOffers);
}

void PendingView::askServer()
{
    BuyAndSellLogic::ins().reqMySoldList();
}

void PendingView::onChosen(int offerId)
{
    BuyAndSellLogic::ins().reqCancelDeal(offerId);
}

void PendingView::onOffers(const Message& reply)
{
    // After a refusal the rows shown so far remain.
    if (!reply.isSuccess())
    {
        return;
    }
    std::vector<OfferEntry> offers;
    for (const Record& offer : reply.getList("solditems"))
    {
        // Here the amount is called "icount", while the market's offers in BuyView have it as
        // "goodscount".
        offers.push_back({.id = offer.getInt("bourseid"),
                          .resource = offer.getInt("itemsubtype"),
                          .amount = offer.getNumber("icount"),
                          .price = offer.getNumber("totalprice"),
                          .remark = timeLeft(offer.getNumber("createtime"), LocalLogic::ins().serverTime)});
    }
    showOffers(offers);
}
