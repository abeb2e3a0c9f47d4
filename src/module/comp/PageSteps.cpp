/*
 * Moves the page number within 1 and lastPage, hands each new page to the callback and then sends
 * the events for the pager's buttons.
 */
#include "module/comp/PageSteps.h"

#include "module/comp/TurnPageLogic.h"

#include <utility>

PageSteps::PageSteps(std::function<void(int page)> show) : showPage(std::move(show))
{
}

void PageSteps::toFirst()
{
    turnTo(1);
    shutStart();
}

void PageSteps::toLast()
{
    turnTo(lastPage);
    shutEnd();
}

void PageSteps::toNext()
{
    // From page 2 of 3 the callback gets 3 and RIGHTDO is sent; as 3 is the last page, shutEnd
    // follows. Already on the last page, only shutEnd runs.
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

void PageSteps::toPrevious()
{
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

void PageSteps::turnTo(int wanted)
{
    hasTurned = true;
    // Set before the callback runs, which may read it.
    page = wanted;
    showPage(page);
}

void PageSteps::shutStart()
{
    sendEvent(TurnPageLogic::LEFTHAND);
    sendEvent(TurnPageLogic::LEFTDO);
}

void PageSteps::shutEnd()
{
    sendEvent(TurnPageLogic::RIGHTHAND);
    sendEvent(TurnPageLogic::RIGHTDO);
}
