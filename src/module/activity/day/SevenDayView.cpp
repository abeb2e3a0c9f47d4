/*
 * Fills the box popup from ActivityLogic's sevenDay, which must be set before refresh runs. The
 * result of nextBox decides whether the button offers a gift, which day is asked for and which day
 * the prizes are titled with.
 */
#include "module/activity/day/SevenDayView.h"

#include "conf/LogicEventType.h"
#include "module/activity/ActivityLogic.h"
#include "module/activity/day/GiftBox.h"

SevenDayView::SevenDayView()
    : GiftBoxesView({.title = "0114110",
                     .newsEvent = LogicEventType::ACTIVITY_SEVEN_DAY_INFO,
                     .receiveEvent = LogicEventType::ACTIVITY_SEVEN_DAY_RECEIVE,
                     .count = 7,
                     .height = 600,
                     .top = 125,
                     .scale = 0.75F,
                     .gap = 15})
{
}

void SevenDayView::refresh()
{
    const SevenDayInfo& info = *ActivityLogic::ins().sevenDay;
    for (std::size_t index = 0; index < boxes.size(); ++index)
    {
        const int box = static_cast<int>(index);
        // Boxes beyond those in the info are hidden, and isThere keeps isOpen from being asked
        // about them.
        const bool isThere = index < info.boxs.size();
        boxes[index]->setVisible(isThere);
        boxes[index]->setState(info.isReached(box), isThere && info.isOpen(box));
    }
    offer(info.nextBox() ? L("0121005") : "");
}

void SevenDayView::receive()
{
    // Boxes count from 0 and days from 1, so box 2 is requested as 3. There must be a next box
    // here; refresh offers a gift only when there is one.
    ActivityLogic::ins().reqSevenDayReceive(*ActivityLogic::ins().sevenDay->nextBox() + 1);
}

std::string SevenDayView::rewardTitle() const
{
    return captionOf(ActivityLogic::ins().sevenDay->nextBox().value_or(0) + 1);
}
