#include "module/map/field/mission/AddBookmark.h"

#include "conf/PlugEventType.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/TextInput.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/mission/MissionLogic.h"
#include "utils/Tool.h"

namespace mission
{

AddBookmark::AddBookmark()
{
    bgH = 300;
}

void AddBookmark::initUI()
{
    constexpr float labelWidth = 80;
    constexpr float inputWidth = 256;
    constexpr float inputHeight = 44;
    BaseView::initUI();
    const GridInfo& grid = MissionLogic::ins().currentData;
    buildTitle({.text = L("0150067") + Tool::ins().gridId2String(grid.id),
                .area = {bg->x() + 42, bg->y() + 40, bg->width() - 84, 40},
                .size = 24,
                .color = parchment::title});

    const float x = bg->x() + (bg->width() - labelWidth - inputWidth) / 2;
    const float y = bg->y() + 110;
    buildText({.text = L("0150064"),
               .area = {x, y, labelWidth, inputHeight},
               .color = parchment::label,
               .align = TextAlign::left});
    buildImage("comp_input_bg_256_44", x + labelWidth, y);
    name = &buildInput(
        {.size = 22, .color = parchment::text, .maxChars = 30},
        {.area = {x + labelWidth + 8, y, inputWidth - 16, inputHeight}, .name = "input_bookmark"});
    name->setText(proposeName(grid));

    constexpr float buttonWidth = 153;
    constexpr float gap = 20;
    const float middle = bg->x() + bg->width() / 2;
    const float buttonY = bg->y() + bgH - 110;
    yesBtn = &buildButton({.picture = "comp_button_blue_153_69",
                           .caption = L("0150065"),
                           .x = middle - gap / 2 - buttonWidth,
                           .y = buttonY,
                           .name = "button_yes"});
    noBtn = &buildButton({.picture = "comp_button_blue_153_69",
                          .caption = L("0150066"),
                          .x = middle + gap / 2,
                          .y = buttonY,
                          .name = "button_no"});
}

std::string AddBookmark::proposeName(const GridInfo& grid) const
{
    switch (grid.type)
    {
    case GridInfo::camp:
        return FieldLogic::ins().npcNameByLevel(grid.nationid);
    case GridInfo::city:
        return grid.name;
    default:
        return L("0150028");
    }
}

void AddBookmark::onTriggered(Event& event)
{
    if (event.target != yesBtn && event.target != noBtn)
    {
        BaseView::onTriggered(event);
        return;
    }
    playTapSound();
    if (event.target == yesBtn)
    {
        MissionLogic::ins().reqAddBookmark(MissionLogic::ins().currentData.id, name->text());
    }
    sendEvent(PlugEventType::MAP_FIELD_MISSION_CANCEL);
}

} // namespace mission
