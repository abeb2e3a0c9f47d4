/*
 * Runs the ranking screen: tabs choose the kind, radio buttons the order, and both lead to a
 * request for a page. Answers reach upData, and showPage either refreshes the list in place or
 * builds a new one, then sets the pager. `shown` remembers what is on screen, so askServer can ask
 * for the same page again, and isAskedAgain tells showPage to keep the scroll position if that
 * page arrives.
 */
#include "module/rank/RankView.h"

#include "conf/LogicEventType.h"
#include "core/layer/LayerType.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TurnPageLogic.h"
#include "module/rank/RankChoice.h"
#include "module/rank/RankKind.h"
#include "module/rank/RankList.h"
#include "module/rank/RankPager.h"
#include "module/rank/RankSearch.h"
#include "module/rank/RankTipsView.h"
#include "module/rank/Ranklogic.h"
#include "module/sub/TabHead.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float tabsY = 92;
constexpr float panelY = 217;
constexpr float listY = 296;
constexpr float listHeight = 450;

} // namespace

RankView::RankView() : kind(&RankKind::all().front())
{
    layerType = LayerType::SUB;
}

void RankView::initUI()
{
    View::initUI();
    const auto width = static_cast<float>(stageW);
    buildImage("sub_bg", 0, 0, width, static_cast<float>(stageH));
    buildImage("sub_head_bg_tab", 0, 0, width);
    addChild<TabHead>(L("0109001"));
    buildTabs();
    search = &addChild<RankSearch>();
    search->setPosition(24, panelY);
    search->searchIn(kind->code);
    selectBar = &addChild<Container>();
    selectBar->setPosition(24, panelY);
    list = &addChild<Container>();
    pager = &addChild<RankPager>(Ranklogic::pagesName);
    pager->setPosition(3, listY + 48 + listHeight + 14);
    // Needs the search, the list and the pager from above. It shows headings without rows until
    // the server answers, and sets `ranks`, which a refresh relies on.
    showPage({.type = kind->code});
}

void RankView::buildTabs()
{
    std::vector<TabSettings::Tab> tabs;
    for (const RankKind& each : RankKind::all())
    {
        tabs.push_back({L(each.tabId), "tab_" + std::string(each.name)});
    }
    tabBar = &buildTabBar({.up = "comp_button_plate_up_106_51",
                           .down = "comp_button_plate_down_106_51",
                           .tabs = std::move(tabs),
                           .x = 13,
                           .y = tabsY,
                           .gap = 5,
                           .size = 17});
    tabBar->setIndex(0, Announce::no);
    tabBar->addEventListener(UiEvent::change, this, &RankView::onChange);
}

void RankView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::RANKINFO_BACE, this, &RankView::upData);
    addListener(ServerEventType::GETPLAYERINFO, this, &RankView::onLord);
    addListener(RankTipsView::CLOSED, this, &RankView::backView);
}

void RankView::onChange(Event& event)
{
    event.stop();
    kind = &RankKind::all().at(static_cast<std::size_t>(tabBar->selectIndex()));
    // Each kind has an order 0, though it needn't be the first: for heroes it is the fourth.
    order = 0;
    const bool hasOrders = kind->orders.size() > 1;
    search->searchIn(kind->code);
    // Orders and search share one spot, so only one of them is shown.
    search->setVisible(!hasOrders);
    selectBar->disposeChildren();
    if (hasOrders)
    {
        buildOrders();
    }
    sendEvent(TurnPageLogic::LEFTDO);
    sendEvent(TurnPageLogic::RIGHTDO);
    Ranklogic::reqPage(kind->code, order, 1);
}

void RankView::buildOrders()
{
    constexpr float choiceWidth = 132;
    std::vector<RankChoice::Line> lines;
    for (const RankOrder& each : kind->orders)
    {
        lines.push_back({each.headingId, "order_" + std::string(each.field)});
    }
    SelectGroup& radios = selectBar->addChild<RankChoice>(std::move(lines), choiceWidth).radios();
    const auto chosen = std::ranges::find(kind->orders, order, &RankOrder::type);
    // Type and index differ: order 0 of the heroes sits at index 3. Nothing is announced, as
    // onChange asks for the page itself.
    radios.setIndex(static_cast<int>(chosen - kind->orders.begin()), Announce::no);
    radios.addEventListener(UiEvent::change, this, &RankView::selectChange);
}

void RankView::selectChange(Event& event)
{
    event.stop();
    // The event carries the index of the button; for heroes index 0 means type 1.
    order = kind->orders.at(static_cast<std::size_t>(event.get<double>().value_or(0))).type;
    Ranklogic::reqPage(kind->code, order, 1);
}

void RankView::askServer()
{
    isAskedAgain = shown.type == kind->code && shown.rankType == order;
    // A repeat of page 3 starts at place 21; a new ranking or order starts at 1.
    Ranklogic::reqPage(kind->code, order, isAskedAgain ? RankPages::firstPlace(shown.currPage) : 1);
}

void RankView::upData(const RankPage& page)
{
    showPage(page);
    // On page 1 of 3 only LEFTDO is sent, on 2 both, on 3 only RIGHTDO.
    if (page.currPage < page.topPage)
    {
        sendEvent(TurnPageLogic::LEFTDO); // A search can lead away from the end.
    }
    if (page.currPage > 1)
    {
        sendEvent(TurnPageLogic::RIGHTDO);
    }
}

void RankView::showPage(const RankPage& page)
{
    // The flag is lowered by any answer. update refuses a page of another place, so a player who
    // has gone elsewhere meanwhile gets a new list.
    if (!std::exchange(isAskedAgain, false) || !ranks->update(page))
    {
        const RankKind& ranking = *RankKind::find(page.type);
        const RankOrder* const ranked = ranking.findOrder(page.rankType);
        list->disposeChildren();
        ranks = &list->addChild<RankList>(
            page, RankList::Look{
                      {"0109017", ranking.headingId, ranked ? ranked->headingId : ""}, listY, listHeight});
        ranks->reveal(search->sought());
    }
    pager->init(static_cast<unsigned>(page.currPage), static_cast<unsigned>(page.topPage));
    // The entries are left out, since askServer needs only the ranking, the order and the page.
    shown = {page.type, page.currPage, page.topPage, {}, page.rankType};
}

/// An open entry would lie above the card.
void RankView::onLord(const Message& reply)
{
    // A refused question opens no card, so the entry stays or comes back.
    search->showEntry(!reply.isSuccess());
}

void RankView::backView()
{
    search->showEntry(true);
}
