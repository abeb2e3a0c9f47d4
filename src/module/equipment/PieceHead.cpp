#include "module/equipment/PieceHead.h"

#include "config/WorkshopConfig.h"
#include "module/equipment/Weapon.h"
#include "module/hero/HeroLogic.h"

namespace
{

constexpr float edge = 6; ///< Of the frame.
constexpr float starPitch = 26;
constexpr float levelX = PieceHead::textX + PieceHead::starCount * starPitch + 10;

} // namespace

void PieceHead::initUI()
{
    View::initUI();
    buildImage("comp_item_bg2");
    picture = &addChild<Container>();
    buildImage("comp_item_bg");
    nameText = &buildText({.area = {textX, 0, fullWidth - textX, 34},
                           .size = 22,
                           .color = parchment::value,
                           .align = TextAlign::left,
                           .isOneLine = true,
                           .name = "piece_name"});
    stars = &addChild<Container>();
    stars->setPosition(textX, 40);
    levelText = &buildText({.area = {levelX, 36, fullWidth - levelX, 32},
                            .size = 22,
                            .color = parchment::value,
                            .align = TextAlign::left,
                            .isOneLine = true,
                            .name = "piece_level"});
}

void PieceHead::introduce(const Facts& facts)
{
    picture->disposeChildren();
    buildImage({.picture = "trea_" + std::to_string(facts.photoid), .x = edge, .y = edge, .parent = picture});
    nameText->setText(facts.name);
    levelText->setText(facts.level);
    stars->disposeChildren();
    for (int star = 0; star < starCount; ++star)
    {
        buildImage({.picture = star < facts.stars ? "Equipment_Star_bright" : "Equipment_Star_dark",
                    .x = static_cast<float>(star) * starPitch,
                    .parent = stars});
    }
}

int smithStars(int level)
{
    return level >= WorkshopConfig::topLevel ? PieceHead::starCount : level / 2;
}

std::string nameWithWearer(const Weapon& piece)
{
    const HeroPtr wearer = HeroLogic::ins().find(piece.heroid);
    return wearer ? piece.name + "(" + wearer->name + ")" : piece.name;
}
