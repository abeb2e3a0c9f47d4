#include "module/tribe/TribeOffer.h"

#include "core/view/Placing.h"
#include "core/view/TextLook.h"
#include "module/tribe/TribeTexts.h"

#include <algorithm>

TribeOffer::TribeOffer(int which, const VerConfig::TribePrize& prize)
    : tribe(which), values{std::string(prize.level), std::string(prize.coin), std::string(prize.res),
                           std::string(prize.soldier)}
{
}

void TribeOffer::initUI()
{
    constexpr float inside = 118;
    constexpr float textX = 150;
    constexpr float lineHeight = 32;
    constexpr std::array labels{"0137028", "0137029", "0137030", "0137031"};
    View::initUI();
    setTouchable(false);
    Image& picture = buildImage(L(tribeTexts[tribe - 1].picture));
    picture.setScale(inside / std::max(picture.width(), 1.0F));
    centerOn(picture, buildImage("sub_building_frame"));

    for (std::size_t line = 0; line < labels.size(); ++line)
    {
        TextField& text =
            buildText({.area = {textX, 1 + lineHeight * static_cast<float>(line), 300, lineHeight},
                       .color = parchment::value,
                       .align = TextAlign::left,
                       .isOneLine = true});
        showFact(text, L(labels[line]), values[line]);
    }
}
