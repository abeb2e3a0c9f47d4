/*
 * Shows the market's offers ten at a time and buys the one whose button is pressed. The whole
 * collection arrives in one event and is kept; showPage cuts the current page out of it and hands
 * it to OfferList, so turning a page needs no request.
 */
#include "module/market/buyAndSell/BuyView.h"

#include "conf/LogicEventType.h"
#include "module/comp/Pager.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr std::size_t ONE_PAGE_NUM = 10;

} // namespace

BuyView::BuyView()
{
    // Set in the constructor, because OfferList reads these while it builds the view and adds its
    // listeners.
    order = ProtocolCode::ExchangeDeal;
    orderDone = ServerEventType::MARKET_BUY_ITEM;
    lastColumnId = "0105011";
    bottom = 856;
    action = {.picture = "comp_button_green_106_46",
              .caption = L("0105012"),
              .size = 18,
              .isOrder = true,
              .name = "buy"};
}

void BuyView::initUI()
{
    OfferList::initUI();
    pager = &addChild<Pager>();
    pager->setY(bottom + 10);
    pager->addEventListener(UiEvent::change, this, &BuyView::showPage);
}

void BuyView::addListeners()
{
    OfferList::addListeners();
    addListener(LogicEventType::MARKET_SOLD_LIST, this, &BuyView::onOffers);
}

void BuyView::askServer()
{
    BuyAndSellLogic::ins().reqSoldList();
}

void BuyView::onChosen(int offerId)
{
    BuyAndSellLogic::ins().reqMarketBuyItem(offerId);
}

void BuyView::onOffers(const std::vector<Record>& offers)
{
    totalItem = offers;
    // Rounds up: 21 offers give (21 + 9) / 10 = 3 pages, none give 0.
    pager->setTotalPage(static_cast<int>((totalItem.size() + ONE_PAGE_NUM - 1) / ONE_PAGE_NUM));
    // No rows are drawn here; showPage does that, and it runs on the pager's change event.
    pager->setCurrentPage(pager->currentPage());
}

void BuyView::startOver()
{
    OfferList::startOver();
    pager->setCurrentPage(0);
}

void BuyView::showPage(Event& event)
{
    event.stop();
    std::vector<OfferEntry> offers;
    const std::size_t first = static_cast<std::size_t>(pager->currentPage()) * ONE_PAGE_NUM;
    // Page 2 of 23 offers runs from 20 up to 23; an empty collection gives no rows.
    const std::size_t end = std::min(first + ONE_PAGE_NUM, totalItem.size());
    for (std::size_t index = first; index < end; ++index)
    {
        const Record& offer = totalItem[index];
        offers.push_back({.id = offer.getInt("bourseid"),
                          .resource = offer.getInt("itemsubtype"),
                          .amount = offer.getNumber("goodscount"),
                          .price = offer.getNumber("totalprice"),
                          .remark = offer.getText("sellername")});
    }
    showOffers(offers);
    // exchange stores the new page and yields the old one, so a refresh of the same page keeps its
    // scroll position. The base version is called because the override would go back to page 0.
    if (std::exchange(shownPage, pager->currentPage()) != pager->currentPage())
    {
        OfferList::startOver();
    }
}
