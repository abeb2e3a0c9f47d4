#include "module/tower/TowerRankingView.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "module/comp/ColumnList.h"
#include "module/comp/Pager.h"
#include "module/sub/TabScreen.h"
#include "module/tower/TowerLogic.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

void TowerRankingView::initUI()
{
    View::initUI();
    constexpr float above = 12;
    constexpr float rowHeight = 65;
    list = &addChild<ColumnList>(ColumnList::Settings{
        .top = TabScreen::pageTop + above,
        .height = ColumnList::pageSize * rowHeight,
        .rowHeight = rowHeight,
        .columns = {{L("0155018"), 0, 72, TextAlign::center},
                    {L("0155019"), 78, 200, TextAlign::center},
                    {L("0155020"), 282, 90, TextAlign::center},
                    {L("0155021"), 376, 124, TextAlign::center}},
        .buildRow = [this](std::size_t index, ColumnRow& row) { buildRow(lords[index], row); },
        .hasPager = false, // The server turns these pages.
        .parchmentAbove = above});
    pager = &addChild<Pager>();
    const float below = list->bottom() + 8;
    pager->setY(below + (static_cast<float>(stageH) - below - pager->height()) / 2);
}

void TowerRankingView::buildRow(const Record& lord, ColumnRow& row)
{
    row.addPlace(0, lord.getInt("rank"));
    row.addText(1, lord.getText("userName"));
    row.addText(2, std::to_string(lord.getInt("layer")));
    row.addSentence(3,
                    NumUtil::timeFormat(static_cast<std::uint32_t>(lord.getInt("time")), "%H:%I:%S\n%Y-%M-%D",
                                        GameDefine::SERVER_TIME_ZONE, GameDefine::LOCAL_TIME_ZONE));
}

void TowerRankingView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::TOWER_RANK_INFO, this, &TowerRankingView::onRanking);
    addListener(LogicEventType::TOWER_ATTACK, this, &TowerRankingView::onAttacked);
    pager->addEventListener(UiEvent::change, this, &TowerRankingView::onPageTurned);
}

void TowerRankingView::askServer()
{
    askFor(pager->currentPage());
}

void TowerRankingView::askFor(int page)
{
    TowerLogic::ins().reqRankInfo(0, std::to_string(page));
}

void TowerRankingView::onRanking(const Message& reply)
{
    lords = reply.getList("rankList");
    list->fill(lords.size());
    isFilling = true;
    pager->setTotalPage(reply.getInt("totalPage")); // Before the page, which it limits.
    pager->setCurrentPage(reply.getInt("currentPage"));
    isFilling = false;
}

void TowerRankingView::onPageTurned(Event& event)
{
    event.stop();
    if (!isFilling)
    {
        askServer();
    }
}
