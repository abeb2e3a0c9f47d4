#include "module/sub/LevelUpItemView.h"

#include "config/BuildingDefine.h"
#include "core/view/Placing.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/map/town/TownLogic.h"

namespace
{

constexpr engine::Color titleColor = 0x5E3E23;
constexpr engine::Color textColor = 0x7A5530;
constexpr float textX = 160;
constexpr float textWidth = 350;

} // namespace

void LevelUpItemView::initUI()
{
    View::initUI();
    button_information = &buildDragButton("sub_button_information_up", "sub_button_information_down");
    button_information->data = id;
    button_information->setName("construct_" + std::to_string(id));
    buildPicture();
    buildTexts();
}

void LevelUpItemView::buildPicture()
{
    const std::string frameName = kind == building ? "sub_building_frame" : "sub_technology_frame";
    Image& frame = buildImage(frameName, 14, 5, -1, -1, button_information);
    Image& picture =
        buildImage(std::to_string(id) + (kind == building ? "s" : ""), 0, 0, -1, -1, button_information);
    centerOn(picture, frame);
    if (id >= BuildingDefine::MinID_Inner && !areMet(TownLogic::ins().requirements(id)))
    {
        centerOn(buildImage(frameName + "_lock", 0, 0, -1, -1, button_information), frame);
    }
}

void LevelUpItemView::buildTexts()
{
    const ConstructInfo* const construct = BuildingLogic::ins().getBuildingInfo(id);
    if (!construct)
    {
        return;
    }
    TextField& title = buildText(construct->name, {textX, 16, textWidth, 30}, 24, titleColor,
                                 TextAlign::topLeft, button_information);
    title.setShrinkToFit(true);
    TextField& text = buildText(construct->info, {textX, 50, textWidth, 76}, 18, textColor,
                                TextAlign::topLeft, button_information);
    text.setShrinkToFit(true);
    buildImage("comp_arrow_right_2s", 524, 52, -1, -1, button_information);
}
