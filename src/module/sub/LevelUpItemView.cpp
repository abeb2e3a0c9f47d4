#include "module/sub/LevelUpItemView.h"

#include "conf/LogicEventType.h"
#include "config/BuildingDefine.h"
#include "core/view/Placing.h"
#include "display/RowList.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/sub/ConstructPicture.h"

#include <utility>

void LevelUpItemView::initUI()
{
    View::initUI();
    row = describe();
    DragButton& button = buildDragButton(
        {.picture = "sub_button_information", .name = "construct_" + std::to_string(row.construct)},
        row.construct);
    content = &button.addChild<Container>();
    fill();
}

void LevelUpItemView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &LevelUpItemView::refresh);
    addListener(LogicEventType::Q_CASH_INFO, this, &LevelUpItemView::refresh);
}

/// City or balance are new. The button stays, for a finger may rest on it.
void LevelUpItemView::refresh()
{
    if (Row now = describe(); now != row)
    {
        row = std::move(now);
        content->disposeChildren();
        fill();
    }
}

void LevelUpItemView::fill()
{
    const Image& frame = buildPicture();
    const Image& arrow =
        buildImage({.picture = "comp_arrow_right_2s", .x = rowWidth - 40, .y = 52, .parent = content});
    const float textX = frame.x() + frame.width() + 14;
    buildTexts(textX, arrow.x() - textX - 8);
}

Image& LevelUpItemView::buildPicture()
{
    const bool isBuilding = row.construct <= BuildingDefine::MaxID_JianZhu;
    const std::string frameName = isBuilding ? "sub_building_frame" : "sub_technology_frame";
    Image& frame = buildImage({.picture = frameName, .x = 6, .y = 5, .parent = content});
    centerOn(buildImage({.picture = constructPicture(row.construct), .parent = content}), frame);
    if (row.isLocked)
    {
        centerOn(buildImage({.picture = frameName + "_lock", .parent = content}), frame);
    }
    return frame;
}

void LevelUpItemView::buildTexts(float x, float width)
{
    constexpr float countWidth = 110;
    const float titleWidth = row.count.empty() ? width : width - countWidth - 6;
    buildText({.text = row.title,
               .area = {x, 16, titleWidth, 30},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true,
               .name = "title",
               .parent = content});
    buildText({.text = row.count,
               .area = {x + width - countWidth, 18, countWidth, 28},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::right,
               .isOneLine = true,
               .parent = content});
    buildText({.text = row.text,
               .area = {x, 50, width, 76},
               .size = 18,
               .align = TextAlign::topLeft,
               .parent = content});
}

RowList& addConstructList(Container& page, float top, float bottom)
{
    const auto width = static_cast<float>(View::stageW);
    auto& list =
        page.addChild<RowList>(Point{LevelUpItemView::rowWidth, bottom - top}, LevelUpItemView::rowHeight);
    list.setPosition((width - LevelUpItemView::rowWidth) / 2, top);
    addListEnd(page, bottom - 3);
    return list;
}
