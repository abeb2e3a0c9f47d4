/*
 * Shows the events that ActLogic holds at the moment the popup is built, one ActItem a row, so the
 * list has to be filled before. A tap on a row's button opens that event and closes the popup.
 */
#include "module/act/ActView.h"

#include "display/RowList.h"
#include "module/act/ActItem.h"
#include "module/act/ActLogic.h"
#include "module/comp/DragButton.h"
#include "module/comp/Scale9Image.h"

ActView::ActView()
{
    bgH = 580;
    opening = closing = noMovement;
}

void ActView::initUI()
{
    constexpr Point listSize{ActItem::width, 415};
    constexpr float listTop = 112;
    RibbonPopup::initUI();
    buildRibbon(L("0125001"), 14);
    const float left = bg->x() + (bg->width() - listSize.x) / 2;
    const float top = bg->y() + listTop;
    auto& list = addChild<RowList>(listSize, ActItem::height);
    list.setPosition(left, top);
    for (const ActInfo& event : ActLogic::ins().actArr)
    {
        list.addRow<ActItem>(event);
    }
    buildImage("comp_hr_item", left, top - 6, listSize.x);
    buildImage("comp_hr_item", left, top + listSize.y + 2, listSize.x);
}

/// Whatever opens, the list never stays below it.
void ActView::onTriggered(Event& event)
{
    const auto* const button = dynamic_cast<DragButton*>(event.target);
    // Both casts give null instead of failing: another target, or a drag button whose data is no
    // int, goes on to RibbonPopup.
    if (const int* const kind = button ? std::any_cast<int>(&button->data) : nullptr)
    {
        playTapSound();
        // The kind points into the button, so it is used before close().
        ActItem::open(*kind);
        close();
        return;
    }
    RibbonPopup::onTriggered(event);
}
