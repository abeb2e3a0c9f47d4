/*
 * Draws the panel of one side and keeps its count and bar up to date. The layout is written for
 * the invader; for the defender, mirrored flips the x of portrait, icons and texts, while the
 * ground and the bar are turned by half a circle. setPortrait and update use what initUI has
 * built, so they may be called only after it.
 */
#include "module/fight/FightPanel.h"

#include "module/comp/ProgressBar.h"
#include "utils/NumUtil.h"

#include <numbers>

namespace
{

constexpr double danger = 0.3; ///< The bar of a side that has lost more turns red.
constexpr engine::Color green = 0x00FF00;
constexpr engine::Color red = 0xFF0000;

constexpr float portraitSize = 90;
constexpr float portraitX = 5;
constexpr float textX = 104;
constexpr float iconSize = 28;

} // namespace

FightPanel::FightPanel(const engine::AssetManager& pictures, std::string name, bool isAttacker)
    : assets(pictures), lordName(std::move(name)), isInvader(isAttacker)
{
    setTouchable(false);
}

void FightPanel::initUI()
{
    Image& ground = buildImage(assets.texture("info_bg"));
    if (!isInvader)
    {
        // The turn about the upper left corner throws the picture out to the left and above;
        // moving that corner to the lower right brings it back.
        ground.setRotation(std::numbers::pi_v<float>);
        ground.setPosition(width, height);
    }
    // The defender's portrait lies at 420 - 5 - 90 = 325.
    portrait = &buildImage(nullptr, mirrored(portraitX, portraitSize), (height - portraitSize) / 2);
    buildLine("troop_icon", 8, countText);
    buildLine("hero_icon", 39, nameText);
    nameText->setText(lordName);
    buildBar();
}

void FightPanel::buildLine(std::string_view icon, float y, TextField*& text)
{
    constexpr float gap = 8;
    constexpr float edge = 14;
    constexpr float x = textX + iconSize + gap;
    // 420 - 140 - 14 = 266. Mirrored, the text reaches from 14 to 280 and the icon starts at 288,
    // so the gap of 8 remains.
    constexpr float textWidth = width - x - edge;
    buildImage(assets.texture(icon), mirrored(textX, iconSize), y);
    text = &buildText({.area = {mirrored(x, textWidth), y, textWidth, iconSize},
                       .color = engine::white,
                       .align = isInvader ? TextAlign::left : TextAlign::right,
                       .isOneLine = true});
}

void FightPanel::buildBar()
{
    constexpr float y = 74;
    constexpr float rim = 3;
    const auto groove = engine::make<Image>(assets.texture("hp_bar_bg"));
    groove->setPosition(-rim, -rim);
    bar = &addChild<ProgressBar>(groove, engine::make<Image>(assets.texture("hp_bar")));
    bar->front().setColor(green);
    bar->setRatio(1);
    bar->setPosition(textX, y);
    if (!isInvader)
    {
        bar->setRotation(std::numbers::pi_v<float>);
        bar->setPosition(width - textX, y + bar->front().height());
    }
}

void FightPanel::setPortrait(const TexturePtr& picture)
{
    portrait->setTexture(picture);
    if (picture)
    {
        // Set again for each picture, so that portraits of other dimensions fill the same square.
        portrait->setSize(portraitSize, portraitSize);
    }
}

bool FightPanel::update(const FightCourse::Side& side)
{
    countText->setText(NumUtil::withCommas(side.left) + "/" + NumUtil::withCommas(side.start));
    bar->setRatio(side.strength());
    // The limit itself is no danger yet: 300 of 1000 stays green, 299 turns red. Nothing here
    // turns the bar green again, while the returned value tells only of this moment. A side that
    // started with nobody has strength 0 and is in danger at once.
    const bool isInDanger = side.strength() < danger;
    if (isInDanger)
    {
        bar->front().setColor(red);
    }
    return isInDanger;
}
