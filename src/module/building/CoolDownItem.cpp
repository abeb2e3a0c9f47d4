#include "module/building/CoolDownItem.h"

#include "core/logic/LocalLogic.h"
#include "core/view/Placing.h"
#include "core/view/TouchBlocker.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/comp/TimeBar.h"
#include "module/props/PropsView.h"
#include "module/sub/ConstructPicture.h"
#include "utils/NumUtil.h"

namespace
{

constexpr float textX = 156;
constexpr float textWidth = 348;
constexpr float timeY = 45;

} // namespace

void CoolDownItem::initUI()
{
    View::initUI();
    addChild<TouchBlocker>(width, height); // The list can be dragged by any part of the row.
    const Image& frame = buildImage("sub_technology_frame", 22, 16);
    centerOn(buildImage(constructPicture(task.buildingid)), frame);
    buildTexts();
    buildTime();
    constexpr float buttonY = 92;
    cancelBtn = &buildDragButton({.picture = "comp_button_blue_153_69",
                                  .caption = kind.cancel,
                                  .x = textX,
                                  .y = buttonY,
                                  .name = "button_cancel_task"});
    buildDragButton({.picture = "comp_button_green_153_69",
                     .caption = kind.speedUp,
                     .x = textX + textWidth - 153,
                     .y = buttonY,
                     .name = "button_speed_up"});
    buildImage("comp_hr_item", 0, height - 4, width);
}

void CoolDownItem::buildTexts()
{
    constexpr float amountWidth = 120;
    buildText({.text = BuildingLogic::ins().nameOf(task.buildingid),
               .area = {textX, 11, textWidth - amountWidth, 30},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true});
    buildText({.text = kind.amount + NumUtil::withCommas(task.data),
               .area = {textX + textWidth - amountWidth, 11, amountWidth, 30},
               .align = TextAlign::right,
               .isOneLine = true});
}

void CoolDownItem::buildTime()
{
    if (isRunning)
    {
        constexpr float barStart = 35; // Of the bar itself, inside the widget.
        constexpr float scale = 0.89F;
        const std::int64_t passed = std::int64_t{LocalLogic::ins().serverTime} - task.starttime;
        auto& bar = addChild<TimeBar>(passed, task.needtime);
        bar.setScale(scale);
        bar.setPosition(textX + 22 - barStart * scale, timeY + 4);
        return;
    }
    buildImage("comp_icon_times", textX, timeY, 28, 28);
    buildText({.text = NumUtil::withCommas(task.needtime) + kind.seconds,
               .area = {textX + 32, timeY, 80, 28},
               .align = TextAlign::left,
               .isOneLine = true});
    buildText({.text = kind.waiting,
               .area = {textX + 112, timeY, textWidth - 112, 28},
               .size = 17,
               .color = parchment::warning,
               .align = TextAlign::right,
               .isOneLine = true});
}

void CoolDownItem::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == cancelBtn)
    {
        BuildingLogic::ins().reqCancelBuilding(task.id);
        return;
    }
    PropsView::ins().setListByType(kind.items, {task.kind, task.id});
    PropsView::ins().show();
}
