/*
 * Builds the tab bar and fills one container with the page of the chosen tab. Each choice disposes
 * the old page and makes a new one, so pages keep no state between visits.
 */
#include "module/market/buyAndSell/BuyAndSellView.h"

#include "conf/PlugEventType.h"
#include "module/comp/SelectGroup.h"
#include "module/market/buyAndSell/AutoTpView.h"
#include "module/market/buyAndSell/BuyView.h"
#include "module/market/buyAndSell/PendingView.h"
#include "module/market/buyAndSell/SellView.h"
#include "module/market/buyAndSell/TradePage.h"

namespace
{

// Gives all page types the same signature, so that their makers fit into one array.
template<class Page>
std::shared_ptr<View> make()
{
    return engine::make<Page>();
}

// The index of a tab picks its maker, so the order must match the tabs in initUI: index 2 is
// "trade_own" and makes a PendingView.
constexpr std::array pages{make<BuyView>, make<SellView>, make<PendingView>, make<AutoTpView>};

} // namespace

void BuyAndSellView::initUI()
{
    View::initUI();
    content = &addChild<Container>();
    auto& tabs = buildTabBar({.up = "comp_button_tab_up_118_51",
                              .down = "comp_button_tab_down_118_51",
                              .tabs = {{L("0105004"), "trade_buy"},
                                       {L("0105005"), "trade_sell"},
                                       {L("0105006"), "trade_own"},
                                       {L("0105007"), "trade_transports"}},
                              .x = 24,
                              .y = tradePageTop - 51,
                              .gap = -10,
                              .size = 17});
    plusBtn = &buildButton(
        {.picture = "comp_button_plus_green", .x = 508, .y = tradePageTop - 48, .name = "button_resources"});
    // Registered first, so that a change from setSelectIndex already finds its listener and brings
    // in the first page.
    tabs.addEventListener(UiEvent::change, this, &BuyAndSellView::onTabChosen);
    tabs.setSelectIndex(0);
}

void BuyAndSellView::onTabChosen(Event& event)
{
    event.stop(); // The screen around has tabs of its own.
    content->disposeChildren();
    // An event without a number opens the first tab.
    content->addChild(pages.at(static_cast<std::size_t>(event.get<double>().value_or(0)))());
}

void BuyAndSellView::onTriggered(Event& event)
{
    if (event.target == plusBtn)
    {
        event.stop();
        playTapSound();
        sendEvent(PlugEventType::OPEN_SUB_RES);
    }
}
