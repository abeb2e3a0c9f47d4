/*
 * Passes the four events of a pager on under a name that begins with the ranking's, so only the
 * RankPages of that name turns.
 */
#include "module/rank/RankPager.h"

#include "module/comp/TurnPageLogic.h"

std::string RankPager::orderFor(std::string_view ranking, std::string_view pagerEvent)
{
    // Both sides build the name here: RankPages listens for what onTurn sends.
    return std::string(ranking) + "_" + std::string(pagerEvent);
}

void RankPager::addListeners()
{
    TurnPageView::addListeners();
    for (const std::string_view event : {TurnPageLogic::HOMEPAGE, TurnPageLogic::PREVIOUSPAGE,
                                         TurnPageLogic::NEXTPAGE, TurnPageLogic::LASTPAGE})
    {
        addListener(event, this, &RankPager::onTurn);
    }
}

void RankPager::onTurn(Event& event)
{
    if (isNewestIn(*this)) // Otherwise a panel above turns its own pages.
    {
        sendEvent(orderFor(ranking, event.type));
    }
}
