#include "module/tower/TowerRankingView.h"

#include "conf/LogicEventType.h"
#include "display/RowList.h"
#include "module/comp/Pager.h"
#include "module/comp/Panels.h"
#include "module/sub/TabScreen.h"
#include "module/tower/TowerLogic.h"
#include "module/tower/TowerRankItem.h"
#include "net/protocol/Message.h"

namespace
{

constexpr int rows = 10;
constexpr float headHeight = 60;
constexpr float bottom = TabScreen::pageTop + headHeight + rows * TowerRankItem::H + 6;

} // namespace

void TowerRankingView::initUI()
{
    View::initUI();
    addPagePanel(*this, TabScreen::pageTop, bottom);
    buildHeadings();
    list = &addChild<RowList>(Point{static_cast<float>(stageW), rows * TowerRankItem::H}, TowerRankItem::H);
    list->setY(TabScreen::pageTop + headHeight);
    pager = &addChild<Pager>();
    pager->setY(bottom + (static_cast<float>(stageH) - bottom - pager->height()) / 2);
}

void TowerRankingView::buildHeadings()
{
    constexpr std::array ids{"0155018", "0155019", "0155020", "0155021"};
    buildImage("comp_table_head_bg", 24, TabScreen::pageTop + 5, 528, headHeight - 9);
    for (std::size_t column = 0; column < ids.size(); ++column)
    {
        const auto& [x, width] = TowerRankItem::columns[column];
        buildText({.text = L(ids[column]),
                   .area = {x, TabScreen::pageTop + 8, width, headHeight - 12},
                   .size = 20,
                   .color = wood::label});
    }
}

void TowerRankingView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::TOWER_RANK_INFO, this, &TowerRankingView::onRanking);
    addListener(LogicEventType::TOWER_ATTACK, this, &TowerRankingView::initData);
    pager->addEventListener(UiEvent::change, this, &TowerRankingView::onPageTurned);
}

void TowerRankingView::initData()
{
    TowerLogic::ins().reqRankInfo(0, "0");
}

void TowerRankingView::onRanking(const Message& reply)
{
    list->clearRows();
    for (const Record& lord : reply.getList("rankList"))
    {
        list->addRow<TowerRankItem>(lord);
    }
    list->setContentPosition({});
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
        TowerLogic::ins().reqRankInfo(0, std::to_string(pager->currentPage()));
    }
}
