/*
 * Lays out the boxes for the days and runs the cycle of receiving. A news event calls refresh,
 * where the derived view sets the boxes and calls offer, which decides what the button does. A tap
 * then calls receive or closes the popup, and the prizes in the reply are celebrated.
 */
#include "module/activity/day/GiftBoxesView.h"

#include "module/activity/award/AwardLogic.h"
#include "module/activity/day/GiftBox.h"
#include "module/comp/Scale9Image.h"
#include "net/protocol/Message.h"

GiftBoxesView::GiftBoxesView(const Gifts& giftsForDays) : gifts(giftsForDays)
{
    bgH = gifts.height;
    slideFromBelow();
}

void GiftBoxesView::initUI()
{
    RibbonPopup::initUI();
    buildRibbon(L(gifts.title));
    buildBoxes();
    constexpr Point buttonSize{167, 69};
    constexpr float aboveFoot = 100;
    button = &buildButton({.picture = "comp_button_blue_167_69",
                           .caption = L("0121009"),
                           .x = bg->x() + (bg->width() - buttonSize.x) / 2,
                           .y = bg->y() + bgH - aboveFoot - buttonSize.y / 2,
                           .name = "button_receive"});
}

void GiftBoxesView::addListeners()
{
    RibbonPopup::addListeners();
    addListener(gifts.newsEvent, this, &GiftBoxesView::refresh);
    addListener(gifts.receiveEvent, this, &GiftBoxesView::onReceived);
}

std::string GiftBoxesView::captionOf(int day) const
{
    return std::to_string(day) + " " + L("0121010");
}

void GiftBoxesView::buildBoxes()
{
    // Seven boxes stand as 4 and 3, five as 3 and 2.
    const int inFirstRow = (gifts.count + 1) / 2;
    for (int index = 0; index < gifts.count; ++index)
    {
        // Growth runs from 0 for the first box to 0.4 for the last, so with seven boxes the fourth
        // gets 0.6 + 0.2 = 0.8. The count must be at least 2, as it is divided by count - 1.
        const float growth = 0.4F * static_cast<float>(index) / static_cast<float>(gifts.count - 1);
        auto& box = addChild<GiftBox>(captionOf(index + 1), 0.6F + growth);
        box.setScale(gifts.scale);
        const bool isBelow = index >= inFirstRow;
        const int place = isBelow ? index - inFirstRow : index;
        const int inRow = isBelow ? gifts.count - inFirstRow : inFirstRow;
        const float pitch = box.width() + gifts.gap;
        // Each row is centred on its own. Four boxes of 100 with a gap of 15 take 115 * 4 - 15 =
        // 445, as no gap follows the last box.
        const float rowWidth = pitch * static_cast<float>(inRow) - gifts.gap;
        box.setPosition((static_cast<float>(stageW) - rowWidth) / 2 + pitch * static_cast<float>(place),
                        bg->y() + gifts.top + (isBelow ? box.height() + gifts.gap : 0));
        boxes.push_back(&box);
    }
}

void GiftBoxesView::offer(const std::string& caption)
{
    isGiftWaiting = !caption.empty();
    button->setCaption(isGiftWaiting ? caption : L("0121009"));
}

void GiftBoxesView::onTriggered(Event& event)
{
    if (event.target != button)
    {
        // Taps on anything but the gift button are left to the base popup.
        RibbonPopup::onTriggered(event);
        return;
    }
    playTapSound();
    isGiftWaiting ? receive() : close();
}

void GiftBoxesView::onReceived(const Message& reply)
{
    AwardLogic::ins().celebrate({.items = AwardLogic::describe(reply.getList("prizes")),
                                 .title = rewardTitle(),
                                 .btnStr = L("0114101")});
}
