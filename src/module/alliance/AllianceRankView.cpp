#include "module/alliance/AllianceRankView.h"

#include "module/alliance/AllianceRankLogic.h"
#include "module/rank/RankList.h"
#include "module/rank/RankPager.h"
#include "net/ProtocolCode.h"

namespace
{

constexpr float listHeight = 550;

} // namespace

void AllianceRankView::initUI()
{
    View::initUI();
    list = &addChild<Container>();
    pager = &addChild<RankPager>(AllianceRankLogic::pagesName);
    pager->setPosition(3, top + 8 + 48 + listHeight + 12);
    showPage({.type = ProtocolCode::GetAllianceList});
}

void AllianceRankView::addListeners()
{
    View::addListeners();
    addListener(AllianceRankLogic::RANKINFO_BACE, this, &AllianceRankView::onPage);
}

void AllianceRankView::askServer()
{
    hasPage ? AllianceRankLogic::ins().reqSamePage() : AllianceRankLogic::ins().reqFirstPage();
}

void AllianceRankView::onPage(const RankPage& page)
{
    hasPage = true;
    showPage(page);
}

void AllianceRankView::showPage(const RankPage& page)
{
    if (!ranks || !ranks->update(page))
    {
        list->disposeChildren();
        ranks = &list->addChild<RankList>(
            page, RankList::Look{{"0113106", "0113107", "0113108"}, top + 8, listHeight});
    }
    pager->init(static_cast<unsigned>(page.currPage), static_cast<unsigned>(page.topPage));
}
