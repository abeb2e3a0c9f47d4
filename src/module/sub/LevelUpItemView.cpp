#include "module/sub/LevelUpItemView.h"

#include "config/BuildingDefine.h"
#include "core/view/Placing.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/map/town/TownLogic.h"

void LevelUpItemView::initUI()
{
    View::initUI();
    button_information = &buildDragButton(
        {.picture = "sub_button_information", .name = "construct_" + std::to_string(id)}, id);
    const Image& frame = buildPicture();
    const float right = button_information->width() - 16;
    const Image& arrow = buildImage(
        {.picture = "comp_arrow_right_2s", .x = right - 24, .y = 52, .parent = button_information});
    const float textX = frame.x() + frame.width() + 14;
    buildTexts(textX, arrow.x() - textX - 8);
}

Image& LevelUpItemView::buildPicture()
{
    const std::string frameName = kind == building ? "sub_building_frame" : "sub_technology_frame";
    Image& frame = buildImage({.picture = frameName, .x = 6, .y = 5, .parent = button_information});
    Image& picture = buildImage(
        {.picture = std::to_string(id) + (kind == building ? "s" : ""), .parent = button_information});
    centerOn(picture, frame);
    if (id >= BuildingDefine::MinID_Inner && !areMet(TownLogic::ins().requirements(id)))
    {
        centerOn(buildImage({.picture = frameName + "_lock", .parent = button_information}), frame);
    }
    return frame;
}

void LevelUpItemView::buildTexts(float x, float width)
{
    const ConstructInfo* const construct = BuildingLogic::ins().getBuildingInfo(id);
    if (!construct)
    {
        return;
    }
    buildText({.text = construct->name,
               .area = {x, 16, width, 30},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true,
               .parent = button_information});
    buildText({.text = construct->info,
               .area = {x, 50, width, 76},
               .size = 18,
               .align = TextAlign::topLeft,
               .parent = button_information});
}
