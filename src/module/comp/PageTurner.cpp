/*
 * Listens to the pager's four events and passes each to the matching step of PageSteps, but only
 * while its list counts as the newest one.
 */
#include "module/comp/PageTurner.h"

#include "module/comp/TurnPageLogic.h"
#include "module/comp/TurnPageView.h"

#include <algorithm>
#include <utility>

// Only a reference to the list is kept, as the list may still be under construction when it passes
// itself in. It has to outlive this object.
PageTurner::PageTurner(const DisplayObject& pagedList, std::function<void(int page)> show)
    : PageSteps(std::move(show)), list(pagedList)
{
    addListener(TurnPageLogic::HOMEPAGE, this, &PageTurner::onFirst);
    addListener(TurnPageLogic::PREVIOUSPAGE, this, &PageTurner::onPrevious);
    addListener(TurnPageLogic::NEXTPAGE, this, &PageTurner::onNext);
    addListener(TurnPageLogic::LASTPAGE, this, &PageTurner::onLast);
}

void PageTurner::turn(void (PageSteps::*step)())
{
    if (TurnPageView::isNewestIn(list))
    {
        (this->*step)();
    }
}

void PageTurner::restart(int newLastPage)
{
    page = 1;
    lastPage = newLastPage;
    hasTurned = false;
}

void PageTurner::update(int newLastPage)
{
    lastPage = newLastPage;
    // On page 7 with 4 pages left, the page becomes 4. The callback is not run here.
    page = std::min(page, lastPage);
}

void PageTurner::greetPager()
{
    if (hasTurned && page == 1)
    {
        shutStart();
    }
    // Not an "else": a single page is both first and last, and shuts both sides.
    if (hasTurned && page == lastPage)
    {
        shutEnd();
    }
}
