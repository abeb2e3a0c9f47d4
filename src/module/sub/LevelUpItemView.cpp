#include "module/sub/LevelUpItemView.h"

#include "config/BuildingDefine.h"
#include "core/view/Placing.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/map/town/TownLogic.h"

namespace
{

constexpr float textX = 160;
constexpr float textWidth = 350;

} // namespace

void LevelUpItemView::initUI()
{
    View::initUI();
    button_information = &buildDragButton(
        {.picture = "sub_button_information", .name = "construct_" + std::to_string(id)}, id);
    buildPicture();
    buildTexts();
}

void LevelUpItemView::buildPicture()
{
    const std::string frameName = kind == building ? "sub_building_frame" : "sub_technology_frame";
    Image& frame = buildImage({.picture = frameName, .x = 14, .y = 5, .parent = button_information});
    Image& picture = buildImage(
        {.picture = std::to_string(id) + (kind == building ? "s" : ""), .parent = button_information});
    centerOn(picture, frame);
    if (id >= BuildingDefine::MinID_Inner && !areMet(TownLogic::ins().requirements(id)))
    {
        centerOn(buildImage({.picture = frameName + "_lock", .parent = button_information}), frame);
    }
}

void LevelUpItemView::buildTexts()
{
    const ConstructInfo* const construct = BuildingLogic::ins().getBuildingInfo(id);
    if (!construct)
    {
        return;
    }
    buildText({.text = construct->name,
               .area = {textX, 16, textWidth, 30},
               .size = 24,
               .align = TextAlign::topLeft,
               .parent = button_information});
    buildText({.text = construct->info,
               .area = {textX, 50, textWidth, 76},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::topLeft,
               .parent = button_information});
    buildImage({.picture = "comp_arrow_right_2s", .x = 524, .y = 52, .parent = button_information});
}
