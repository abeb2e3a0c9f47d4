#include "module/fight/FightResult.h"

#include "conf/GameDefine.h"
#include "core/view/TouchBlocker.h"
#include "module/activity/award/AwardItemIcon.h"
#include "module/fight/FightLogic.h"
#include "module/fight/PrizeTile.h"
#include "utils/NumUtil.h"
#include "utils/Tool.h"

#include <algorithm>
#include <numbers>

namespace
{

constexpr float darkness = 176.0F / 255;
constexpr float lightY = 200;
constexpr float verdictY = 160;
constexpr float rewardsY = 340; ///< The rules below the headings.
constexpr float troopsY = 590;
constexpr float footY = 812;
constexpr float headingHeight = 40;
constexpr float resourcesBelowRule = 20;
constexpr float resourcesBelowTiles = 140;

struct Grade
{
    double below; ///< Of the troops that were lost.
    std::string_view name;
};

constexpr std::array grades{Grade{0.01, "sss"}, Grade{0.03, "ss"}, Grade{0.05, "s"}, Grade{0.1, "a"},
                            Grade{0.3, "b"},    Grade{0.5, "c"},   Grade{0.7, "d"}};
constexpr std::string_view worstGrade = "e";

std::string_view gradeOf(double lostPart)
{
    const auto* const grade =
        std::ranges::find_if(grades, [lostPart](const Grade& each) { return lostPart < each.below; });
    return grade == grades.end() ? worstGrade : grade->name;
}

} // namespace

FightResult::FightResult(const engine::AssetManager& pictures, const FightVO& battle)
    : assets(pictures), data(battle), isInvader(FightLogic::ins().invaderIsMe(battle))
{
}

void FightResult::initUI()
{
    const auto width = static_cast<float>(stageW);
    const auto height = static_cast<float>(stageH);
    addChild<Quad>(width, height, engine::black).setAlpha(darkness);

    constexpr float secondsPerTurn = 5.236F;
    Image& light = buildCentered("rotate_light", {width / 2, lightY});
    light.setAlpha(0.6F);
    engine::FrameClock::ins().tween(light, secondsPerTurn).rotateTo(2 * std::numbers::pi_v<float>).repeat(0);

    const Image& plate = buildImage(assets.texture("result_title_bg"));
    buildTitle({.text = title(), .area = {40, plate.y(), width - 80, plate.height()}, .size = 26});
    buildRewards();
    buildTroops();
    buildRule(footY, width);
    Button& button = buildButton(
        {.picture = "comp_button_blue_167_69", .caption = L("0114108"), .y = footY + 34, .name = "closeBtn"});
    button.setX((width - button.width()) / 2);
}

std::string FightResult::title() const
{
    const int grid = isInvader ? data.aGridId : data.dGridId;
    return (isInvader ? data.aName : data.dName) + (grid == 0 ? "" : Tool::ins().gridId2String(grid));
}

Image& FightResult::buildCentered(std::string_view picture, Point middle)
{
    Image& image = buildImage(assets.texture(picture), middle.x, middle.y);
    image.setPivot(image.width() / 2, image.height() / 2);
    return image;
}

void FightResult::buildRule(float y, float width)
{
    const auto whole = static_cast<float>(stageW);
    buildImage(assets.texture("result_hr"), (whole - width) / 2, y, width);
}

void FightResult::buildRewards()
{
    const auto width = static_cast<float>(stageW);
    buildText({.text = "Rewards:",
               .area = {0, rewardsY - headingHeight, width, headingHeight},
               .size = 24,
               .color = wood::label});
    buildRule(rewardsY, width);
    buildResources();
}

void FightResult::buildResources()
{
    constexpr float distance = 130;
    constexpr float iconSize = 40;
    constexpr std::array pictures{"res_food", "res_wood", "res_iron", "res_stone"};
    resources = &addChild<Container>();
    resources->setPosition((static_cast<float>(stageW) - distance * pictures.size()) / 2,
                           rewardsY + resourcesBelowRule);
    for (std::size_t index = 0; index < pictures.size(); ++index)
    {
        const float x = distance * static_cast<float>(index);
        buildImage({.picture = assets.texture(pictures[index]), .x = x, .parent = resources});
        amounts[index] = &buildText({.text = "0",
                                     .area = {x + iconSize + 4, 0, distance - iconSize - 8, iconSize},
                                     .color = wood::value,
                                     .align = TextAlign::left,
                                     .isOneLine = true,
                                     .parent = resources});
    }
}

FightResult::Cost FightResult::countCost() const
{
    const std::vector<int>& before = isInvader ? data.aSoldierInit : data.dSoldierInit;
    const std::vector<int>& dead = isInvader ? data.aSoldierDead : data.dSoldierDead;
    Cost cost;
    for (std::size_t kind = 0; kind < before.size(); ++kind)
    {
        cost.start += std::max(0, before[kind]);
        cost.lost += kind < dead.size() ? std::clamp(dead[kind], 0, std::max(0, before[kind])) : 0;
    }
    return cost;
}

void FightResult::buildTroops()
{
    constexpr float columnWidth = 150;
    const auto width = static_cast<float>(stageW);
    const Cost cost = countCost();
    buildText({.text = "Troops:",
               .area = {0, troopsY - headingHeight, width, headingHeight},
               .size = 24,
               .color = wood::label});
    buildRule(troopsY, width / 2);
    Image& troops = buildImage(assets.texture("result_troop"), 80, troopsY + 14);
    if (data.type == FightVO::force)
    {
        buildGrade(troops, cost);
    }
    else
    {
        troops.setX((width - troops.width()) / 2);
    }

    struct Figure
    {
        std::string_view captionId;
        std::int64_t count;
        engine::Color color;
    };
    float x = (width - 3 * columnWidth) / 2;
    for (const Figure& figure :
         {Figure{"0152020", cost.start, wood::value}, Figure{"0152021", cost.lost, wood::warning},
          Figure{"0152022", cost.start - cost.lost, wood::gain}})
    {
        buildText({.text = NumUtil::withCommas(figure.count),
                   .area = {x, troopsY + 124, columnWidth, 32},
                   .size = 24,
                   .color = figure.color,
                   .isOneLine = true});
        buildText({.text = L(figure.captionId),
                   .area = {x, troopsY + 154, columnWidth, 26},
                   .size = 18,
                   .color = wood::label});
        x += columnWidth;
    }
}

void FightResult::buildGrade(const Image& troops, const Cost& cost)
{
    const double lostPart =
        cost.start > 0 ? static_cast<double>(cost.lost) / static_cast<double>(cost.start) : 1;
    buildImage(assets.texture("result_level_" + std::string(gradeOf(lostPart))),
               troops.x() + troops.width() + 20, troops.y() + 20);
}

void FightResult::initData()
{
    constexpr double seconds = 0.5;
    setY(static_cast<float>(stageH));
    setAlpha(0);
    engine::FrameClock::ins()
        .tween(*this, seconds, Easing::easeOut)
        .moveToY(0)
        .fadeTo(1)
        .then(*this, [this] { showVerdict(); });
}

void FightResult::showVerdict()
{
    constexpr std::array pictures{"result_win", "result_lost", "result_draw"};
    const FightLogic::MyResult result = FightLogic::ins().getMyResult(data);
    Image& badge = buildCentered(pictures[result], {static_cast<float>(stageW) / 2, verdictY});
    badge.setScale(4);
    badge.setAlpha(0);
    engine::FrameClock::ins().tween(badge, 0.3, Easing::easeOut).scaleTo(1).fadeTo(1);
    if (result == FightLogic::won)
    {
        showSpoils();
        return;
    }
    resources->setVisible(false);
    constexpr float width = 350;
    buildText({.text = L("0150088"),
               .area = {(static_cast<float>(stageW) - width) / 2, rewardsY + 75, width, 1},
               .size = 28,
               .color = wood::text});
}

void FightResult::showSpoils()
{
    std::vector<PrizeVO> others;
    for (const PrizeVO& prize : data.award)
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
    if (!others.empty())
    {
        resources->setY(rewardsY + resourcesBelowTiles);
        placeTiles(others);
    }
}

void FightResult::addResources(const PrizeVO& prize)
{
    for (std::size_t bit = 0; bit < amounts.size(); ++bit)
    {
        if ((prize.id >> bit & 1) != 0)
        {
            amounts[bit]->setText(NumUtil::withCommas(prize.count));
        }
    }
}

/// The tiles fly from the middle to their places in one row.
void FightResult::placeTiles(const std::vector<PrizeVO>& prizes)
{
    constexpr float gap = 12;
    constexpr float y = rewardsY + 75;
    const float middle = static_cast<float>(stageW) / 2;
    for (float index = 0; const PrizeVO& prize : prizes)
    {
        ItemVO item = tileOf(prize, assets);
        const bool isOne =
            prize.type == GameDefine::AwardType_Equipment || prize.type == GameDefine::AwardType_Hero;
        item.count = isOne ? 1 : item.count;
        auto& tile = addChild<AwardItemIcon>(item);
        const float distance =
            std::min(tile.width() + gap, static_cast<float>(stageW) / static_cast<float>(prizes.size()));
        tile.setPivot(tile.width() / 2, tile.height() / 2);
        tile.setPosition(middle, y);
        tile.setAlpha(0);
        const float place = middle + (index - static_cast<float>(prizes.size() - 1) / 2) * distance;
        engine::FrameClock::ins().tween(tile, 1, Easing::easeOutElastic).moveToX(place).fadeTo(1);
        ++index;
    }
}
