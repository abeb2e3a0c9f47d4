/*
 * Offers the items that help a march: a check box with an ensign picture for speed, and a button
 * that opens the list of attack items. The choice lives in the check box alone; speedItem() turns
 * it into an item id when asked, by what the player owns at that moment.
 */
#include "module/map/field/mission/MarchItems.h"

#include "core/view/Placing.h"
#include "module/comp/SelectButton.h"
#include "module/comp/TouchImage.h"
#include "module/item/ItemLogic.h"
#include "module/map/field/mission/MarchRow.h"
#include "module/props/PropsView.h"

namespace mission
{

void MarchItems::initUI()
{
    constexpr float buttonWidth = 153;
    constexpr float buttonHeight = 69;
    constexpr float buttonX = marchRow::fieldX + marchRow::fieldWidth - buttonWidth;
    View::initUI();
    buildEnsign();
    // The text gets what the button leaves of the field's width, less a gap of 8.
    buildText({.text = L("0150071"),
               .area = {marchRow::fieldX, 0, buttonX - marchRow::fieldX - 8, marchRow::flatHeight},
               .size = 18,
               .color = parchment::warning,
               .align = TextAlign::left});
    // Centred in the row: y is (120 - 69) / 2 = 25.5.
    boostBtn = &buildButton({.picture = "comp_button_blue_153_69",
                             .caption = L("0150072"),
                             .x = buttonX,
                             .y = (marchRow::flatHeight - buttonHeight) / 2,
                             .size = 18,
                             .name = "button_boost"});
}

void MarchItems::buildEnsign()
{
    constexpr float scale = 0.85F;
    speed = &buildSelectButton({.up = "comp_button_radio_up",
                                .down = "comp_button_radio_green_down",
                                .x = marchRow::left,
                                .name = "check_speed"});
    speed->setY((marchRow::flatHeight - speed->height()) / 2);
    ensign = &addChild<TouchImage>(Picture("item120"));
    ensign->setScale(scale);
    Image& frame = buildImage("comp_item_bg");
    frame.setScale(scale);
    // The frame ends at the right edge of the picture column, which leaves room for the check box
    // on the left.
    frame.setPosition(marchRow::left + marchRow::pictureWidth - frame.width(),
                      (marchRow::flatHeight - frame.height()) / 2);
    centerOn(*ensign, frame);
}

int MarchItems::speedItem() const
{
    if (speed->isSelected())
    {
        // The order decides: with both in stock 120 is returned, with only 20 in stock it is 20. A
        // ticked box with neither in stock gives 0, the same as an empty box.
        for (const int item : {120, 20})
        {
            if (ItemLogic::ins().getUserItemCount(item) > 0)
            {
                return item;
            }
        }
    }
    return 0;
}

void MarchItems::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == ensign)
    {
        speed->setSelected(!speed->isSelected());
    }
    else if (event.target == boostBtn)
    {
        PropsView::ins().setListByType(PropsLogic::Type_AddMyAttack);
        PropsView::ins().show();
    }
}

} // namespace mission
