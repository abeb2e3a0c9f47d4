#include "module/alliance/AllianceRankView.h"

#include "conf/LogicEventType.h"
#include "module/alliance/AllianceList.h"
#include "module/alliance/AllianceRankLogic.h"
#include "module/rank/CardOpener.h"
#include "module/shopAndBackpack/TurnPageLogic.h"
#include "module/shopAndBackpack/TurnPageView.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <array>

namespace
{

/// What the list makes of an event of its pager.
struct Turn
{
    std::string_view pagerEvent;
    std::string_view order;
};
constexpr std::array turns{
    Turn{TurnPageLogic::HOMEPAGE, AllianceRankLogic::HOMEPAGE},
    Turn{TurnPageLogic::PREVIOUSPAGE, AllianceRankLogic::PREVIOUSPAGE},
    Turn{TurnPageLogic::NEXTPAGE, AllianceRankLogic::NEXTPAGE},
    Turn{TurnPageLogic::LASTPAGE, AllianceRankLogic::LASTPAGE},
};

} // namespace

void AllianceRankView::initUI()
{
    View::initUI();
    list = &addChild<AllianceList>(AllianceList::Settings{
        .top = top + 8,
        .rowHeight = 85,
        .columns = {{L("0113106"), 0, 70, TextAlign::center},
                    {L("0113107"), 90, 310},
                    {L("0113108"), 420, 70, TextAlign::center}},
        .buildRow = [this](std::size_t index, AllianceRow& row) { buildRow(index, row); },
        .hasPager = false});
    pager = &addChild<TurnPageView>();
    pager->setPosition(3, list->bottom() + 12);
    pager->init();
    addChild<CardOpener>();
}

void AllianceRankView::addListeners()
{
    View::addListeners();
    addListener(AllianceRankLogic::RANKINFO_BACE, this, &AllianceRankView::onPage);
    addListener(LogicEventType::CONNECTED, this, &AllianceRankView::onConnected);
    for (const Turn& turn : turns)
    {
        addListener(turn.pagerEvent, this, &AllianceRankView::onPager);
    }
}

void AllianceRankView::initData()
{
    AllianceRankLogic::ins().reqFirstPage();
}

/// The answer may have been lost with the connection.
void AllianceRankView::onConnected()
{
    AllianceRankLogic::ins().reqSamePage();
}

void AllianceRankView::onPager(Event& event)
{
    if (TurnPageView::isNewestIn(*this)) // Otherwise a panel above turns its own pages.
    {
        sendEvent(std::ranges::find(turns, event.type, &Turn::pagerEvent)->order);
    }
}

void AllianceRankView::onPage(const AlliancePage& page)
{
    alliances = page.currArrByArr;
    list->fill(alliances.size());
    pager->init(static_cast<unsigned>(page.currPage), static_cast<unsigned>(page.topPage));
}

void AllianceRankView::buildRow(std::size_t index, AllianceRow& row)
{
    const Record& alliance = alliances[index];
    row.addTap("alliance_" + alliance.getText("name"), index);
    row.addText(0, std::to_string(alliance.getInt("index")), 22);
    row.addPair(1, alliance.getText("name"), alliance.getText("mastername"));
    row.addText(2, std::to_string(alliance.getInt("level")));
}

void AllianceRankView::onTriggered(Event& event)
{
    if (const auto* const index = AllianceRow::dataOf<std::size_t>(event.target))
    {
        playTapSound();
        const Record& alliance = alliances.at(*index);
        MessageSender::ins().GetPlayerInfo(alliance.getInt("masterid"), alliance.getText("mastername"));
    }
}
