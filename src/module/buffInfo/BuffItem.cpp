#include "module/buffInfo/BuffItem.h"

#include "core/view/Placing.h"
#include "module/comp/DragButton.h"
#include "module/map/town/TownLogic.h"
#include "utils/Tool.h"

void BuffItem::initUI()
{
    View::initUI();
    constexpr float width = 528;
    constexpr float textX = 140;
    constexpr float textWidth = 330;
    buildDragButton(
        {.up = Texture::fromColor(width, height - 4, 0), .name = "buff_" + std::to_string(kind.id)}, &kind);
    Image& picture = buildImage("item" + std::to_string(kind.items.front()));
    centerOn(picture, buildImage("comp_item_bg", 22, 17));
    buildText({.text = std::string(kind.effect),
               .area = {textX, 14, textWidth, 80},
               .size = 18,
               .align = TextAlign::topLeft});
    const CityInfo* const city = TownLogic::ins().cityInfo();
    for (const CityBuff& buff : city ? city->citybuff : std::vector<CityBuff>())
    {
        if (buff.id == kind.id)
        {
            buildText({.text = L("0117005") + Tool::ins().getDateStr(buff.time),
                       .area = {textX, 98, textWidth, 28},
                       .size = 18,
                       .color = parchment::warning,
                       .align = TextAlign::left,
                       .isOneLine = true});
        }
    }
    buildImage("comp_arrow_right_2s", width - 46, 50);
    buildImage("mission_hr", 10, height - 4);
}
