/*
 * Shows what a battle brought beneath a heading and a rule: a row of four resource amounts and, if
 * there are other prizes, tiles between the rule and that row. initUI builds the row with zeros;
 * showPrizes and showNothing both work on that row, so they must come after it. showPrizes writes
 * the resources into the row and hands the rest on as tiles, while showNothing hides the row and
 * puts a text in its place.
 */
#include "module/fight/FightSpoils.h"

#include "conf/GameDefine.h"
#include "module/activity/award/AwardItemIcon.h"
#include "module/fight/PrizeTile.h"
#include "utils/NumUtil.h"

#include <algorithm>

namespace
{

// Below the rule, where the view's origin is.
constexpr float tilesY = 75;
constexpr float resourcesY = 20;
// Leaves room for the tiles, whose middles lie at tilesY.
constexpr float resourcesBelowTiles = 140;

} // namespace

FightSpoils::FightSpoils(const engine::AssetManager& pictures) : assets(pictures)
{
}

void FightSpoils::initUI()
{
    constexpr float headingHeight = 40;
    const auto width = static_cast<float>(stageW);
    // The negative y puts the heading above the origin, from -40 to 0, so that it ends at the
    // rule.
    buildText({.text = "Rewards:",
               .area = {0, -headingHeight, width, headingHeight},
               .size = 24,
               .color = wood::label});
    buildImage(assets.texture("result_hr"), 0, 0, width);
    buildResources();
}

void FightSpoils::buildResources()
{
    constexpr float distance = 130;
    constexpr float iconSize = 40;
    constexpr std::array pictures{"res_food", "res_wood", "res_iron", "res_stone"};
    resources = &addChild<Container>();
    resources->setY(resourcesY);
    for (std::size_t index = 0; index < pictures.size(); ++index)
    {
        // The third column starts at 260: its number begins at 302 and is 84 wide, which leaves 4
        // before the next picture.
        const float x = distance * static_cast<float>(index);
        buildImage({.picture = assets.texture(pictures[index]), .x = x, .parent = resources});
        amounts[index] = &buildText({.text = "0",
                                     .area = {x + iconSize + 2, 0, distance - iconSize - 6, iconSize},
                                     .color = wood::value,
                                     .align = TextAlign::left,
                                     .isOneLine = true,
                                     .parent = resources});
    }
    centreResources();
}

/// From the first picture to the end of the last number.
void FightSpoils::centreResources()
{
    // The row's width depends on how long the last number is, so this must run again whenever that
    // text changes. With the field at 432 and its text ending 28 further on, a stage of 640 gives
    // (640 - 460) / 2 = 90.
    const TextField& last = *amounts.back();
    const Rect number = last.textBounds();
    resources->setX((static_cast<float>(stageW) - last.x() - number.x - number.width) / 2);
}

void FightSpoils::showNothing()
{
    constexpr float width = 350;
    resources->setVisible(false);
    buildText({.text = L("0150088"),
               .area = {(static_cast<float>(stageW) - width) / 2, tilesY, width, 1},
               .size = 28,
               .color = wood::text});
}

void FightSpoils::showPrizes(const std::vector<PrizeVO>& prizes)
{
    std::vector<PrizeVO> others;
    for (const PrizeVO& prize : prizes)
    {
        if (prize.type == GameDefine::AwardType_Resource)
        {
            addResources(prize);
        }
        else
        {
            others.push_back(prize);
        }
    }
    centreResources();
    if (!others.empty())
    {
        resources->setY(resourcesBelowTiles);
        placeTiles(others);
    }
}

void FightSpoils::addResources(const PrizeVO& prize)
{
    for (std::size_t bit = 0; bit < amounts.size(); ++bit)
    {
        // The id is a set of bits, and `>>` binds tighter than `&`. An id of 5 writes the same
        // count to amounts[0] and amounts[2], food and iron.
        if ((prize.id >> bit & 1) != 0)
        {
            amounts[bit]->setText(NumUtil::withCommas(prize.count));
        }
    }
}

/// The tiles fly from the middle to their places in one row.
void FightSpoils::placeTiles(const std::vector<PrizeVO>& prizes)
{
    constexpr float gap = 12;
    const float middle = static_cast<float>(stageW) / 2;
    for (float index = 0; const PrizeVO& prize : prizes)
    {
        ItemVO item = tileOf(prize, assets);
        // Equipment and heroes show 1, whatever count the prize carries.
        const bool isOne =
            prize.type == GameDefine::AwardType_Equipment || prize.type == GameDefine::AwardType_Hero;
        item.count = isOne ? 1 : item.count;
        auto& tile = addChild<AwardItemIcon>(item);
        // Many prizes move closer together instead of leaving the stage: eight on a width of 640
        // get at most 80 each.
        const float distance =
            std::min(tile.width() + gap, static_cast<float>(stageW) / static_cast<float>(prizes.size()));
        tile.setPivot(tile.width() / 2, tile.height() / 2);
        tile.setPosition(middle, tilesY);
        tile.setAlpha(0);
        // Spreads the row evenly around the middle: three tiles at a distance of 100 go to -100, 0
        // and +100 from there.
        const float place = middle + (index - static_cast<float>(prizes.size() - 1) / 2) * distance;
        engine::FrameClock::ins().tween(tile, 1, Easing::easeOutElastic).moveToX(place).fadeTo(1);
        ++index;
    }
}
