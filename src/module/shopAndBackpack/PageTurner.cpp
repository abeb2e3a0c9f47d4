#include "module/shopAndBackpack/PageTurner.h"

#include "module/shopAndBackpack/TurnPageLogic.h"
#include "module/shopAndBackpack/TurnPageView.h"

#include <utility>

PageTurner::PageTurner(const DisplayObject& pagedList, std::function<void(int page)> show)
    : list(pagedList), showPage(std::move(show))
{
    addListener(TurnPageLogic::HOMEPAGE, this, &PageTurner::onFirst);
    addListener(TurnPageLogic::PREVIOUSPAGE, this, &PageTurner::onPrevious);
    addListener(TurnPageLogic::NEXTPAGE, this, &PageTurner::onNext);
    addListener(TurnPageLogic::LASTPAGE, this, &PageTurner::onLast);
}

void PageTurner::onFirst()
{
    if (TurnPageView::isNewestIn(list))
    {
        turnTo(1);
        shutStart();
    }
}

void PageTurner::onLast()
{
    if (TurnPageView::isNewestIn(list))
    {
        turnTo(lastPage);
        shutEnd();
    }
}

void PageTurner::onNext()
{
    if (!TurnPageView::isNewestIn(list))
    {
        return;
    }
    if (page < lastPage)
    {
        turnTo(page + 1);
        sendEvent(TurnPageLogic::RIGHTDO);
    }
    if (page >= lastPage)
    {
        shutEnd();
    }
}

void PageTurner::onPrevious()
{
    if (!TurnPageView::isNewestIn(list))
    {
        return;
    }
    if (page > 1)
    {
        turnTo(page - 1);
        sendEvent(TurnPageLogic::LEFTDO);
    }
    if (page <= 1)
    {
        shutStart();
    }
}

void PageTurner::restart(int newLastPage)
{
    page = 1;
    lastPage = newLastPage;
    hasTurned = false;
}

void PageTurner::greetPager()
{
    if (hasTurned && page == 1)
    {
        shutStart();
    }
    if (hasTurned && page == lastPage)
    {
        shutEnd();
    }
}

void PageTurner::turnTo(int wanted)
{
    hasTurned = true;
    page = wanted;
    showPage(page);
}

void PageTurner::shutStart()
{
    sendEvent(TurnPageLogic::LEFTHAND);
    sendEvent(TurnPageLogic::LEFTDO);
}

void PageTurner::shutEnd()
{
    sendEvent(TurnPageLogic::RIGHTHAND);
    sendEvent(TurnPageLogic::RIGHTDO);
}
