/*
 * Swaps two kinds of page inside one event screen: the rankings, and the prizes of one of them.
 * Taps arrive in onTriggered, which tells them apart by the target's type or name, refills `page`
 * and calls show() again. The quests button only sets a flag and closes the screen; onClosed then
 * sends the event for the quests.
 */
#include "module/act/AlliancePointView.h"

#include "conf/PlugEventType.h"
#include "module/act/ActLink.h"
#include "module/act/PointPrizePage.h"
#include "module/act/PointRankPage.h"
#include "module/comp/Scale9Image.h"

AlliancePointView::AlliancePointView() : EventView(920, "0122001")
{
}

void AlliancePointView::initUI()
{
    EventView::initUI();
    page = &addChild<Container>();
    buildPage<PointRankPage>();
}

template<class Page, class... Arguments>
void AlliancePointView::buildPage(const Arguments&... arguments)
{
    page->disposeChildren();
    page->addChild<Page>(arguments...).setPosition(bg->x(), bg->y() + headHeight);
}

/// The screen opens anew with each page.
void AlliancePointView::onTriggered(Event& event)
{
    const std::string& name = event.target->name();
    if (const auto* const link = dynamic_cast<ActLink*>(event.target))
    {
        playTapSound();
        // The index is copied into a Ranking before buildPage disposes of the page that holds the
        // link.
        buildPage<PointPrizePage>(PointPrizePage::Ranking(link->index));
        show();
    }
    else if (name == PointPrizePage::returnName)
    {
        playTapSound();
        buildPage<PointRankPage>();
        show();
    }
    else if (name == PointPrizePage::questsName)
    {
        playTapSound();
        leadsToQuests = true;
        close();
    }
    else
    {
        EventView::onTriggered(event);
    }
}

void AlliancePointView::onClosed()
{
    EventView::onClosed();
    if (leadsToQuests)
    {
        sendEvent(PlugEventType::OPEN_SUB_QUESTS_OPEN_ALLIANCE_TASK);
    }
}
