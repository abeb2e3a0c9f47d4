/*
 * Fills the box popup from ActivityLogic's sign, which must be set before refresh runs. There
 * isSignEnabled alone decides whether the button asks for the reward or closes the popup.
 */
#include "module/activity/day/SignView.h"

#include "conf/LogicEventType.h"
#include "module/activity/ActivityLogic.h"
#include "module/activity/day/GiftBox.h"
#include "utils/NumUtil.h"

SignView::SignView()
    : GiftBoxesView({.title = "0121008",
                     .newsEvent = LogicEventType::ACTIVITY_SIGN_INFO,
                     .receiveEvent = LogicEventType::ACTIVITY_SIGN_RECEIVE,
                     .count = 5,
                     .height = 700,
                     .top = 116,
                     .scale = 1,
                     .gap = 20})
{
}

void SignView::refresh()
{
    const SignInfo& info = *ActivityLogic::ins().sign;
    for (std::size_t index = 0; index < boxes.size(); ++index)
    {
        const int box = static_cast<int>(index);
        boxes[index]->setState(info.isReached(box), info.isOpen(box));
    }
    offer(info.isSignEnabled ? L("0121008") : "");
}

void SignView::receive()
{
    // The day goes out as it is, without the 1 that SevenDayView adds to its box index.
    ActivityLogic::ins().reqSignReceive(ActivityLogic::ins().sign->day);
}

std::string SignView::rewardTitle() const
{
    // The total is the number of boxes, 5.
    return L("0121008") + " " + NumUtil::outOf(ActivityLogic::ins().sign->day, boxes.size());
}
