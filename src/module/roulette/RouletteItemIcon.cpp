/*
 * Draws a prize in layers, each call covering the ones before it: a ground, the picture, another
 * square image and the count.
 */
#include "module/roulette/RouletteItemIcon.h"

#include "Assets.h"

void RouletteItemIcon::initUI()
{
    View::initUI();
    constexpr float border = 6;
    // 80 - 2 * 6 = 68, which leaves a border of 6 on every side.
    constexpr float inner = iconW - 2 * border;
    buildImage("comp_item_bg2", 0, 0, iconW, iconW); // Coins and resources have no ground of their own.
    // A picture without a texture is left out; the squares and the count still appear.
    if (asset && asset->hasTexture(data.picName))
    {
        buildImage(data.picName, border, border, inner, inner);
    }
    // A shard's second picture goes over the first, in the same place.
    if (data.option == "shard")
    {
        buildImage(data.optionData, border, border, inner, inner);
    }
    buildImage("comp_item_bg", 0, 0, iconW, iconW);
    const Image& ground = buildImage(Assets::getTexture("count_bg"), border, iconW - 27);
    buildText({.text = std::to_string(data.count),
               .area = {border, ground.y() - 6, ground.width() - 10, ground.height() + 10},
               .size = 22,
               .color = wood::value,
               .align = TextAlign::right,
               .isOneLine = true});
    flatten();
}
