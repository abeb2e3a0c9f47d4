/*
 * Shows how a battle ended for the player, with verdict, prizes and costs on a darkened ground.
 * initUI builds the page and initData slides it in from below. Only when it has arrived does
 * showVerdict add the badge and fill the spoils that initUI left waiting. FightLogic decides on
 * side and result, and FightCost does the counting.
 */
#include "module/fight/FightResult.h"

#include "module/fight/FightCost.h"
#include "module/fight/FightLogic.h"
#include "module/fight/FightSpoils.h"
#include "utils/Tool.h"

#include <array>
#include <numbers>

namespace
{

constexpr float darkness = 176.0F / 255;
constexpr float verdictY = 160;
constexpr float rewardsY = 340; ///< The rules below the headings.
constexpr float troopsY = 590;
constexpr float footY = 812;

} // namespace

FightResult::FightResult(const engine::AssetManager& pictures, const FightVO& battle)
    : assets(pictures), data(battle)
{
}

void FightResult::initUI()
{
    const auto width = static_cast<float>(stageW);
    addChild<Quad>(width, static_cast<float>(stageH), engine::black).setAlpha(darkness);
    buildLight();
    const Image& plate = buildImage(assets.texture("result_title_bg"));
    buildTitle({.text = title(), .area = {40, 0, width - 80, plate.height()}, .size = 26});
    spoils = &addChild<FightSpoils>(assets);
    spoils->setY(rewardsY);
    addChild<FightCost>(assets, data).setY(troopsY);
    buildFoot();
}

/// Behind the verdict, as if the sun rose there.
void FightResult::buildLight()
{
    constexpr float y = 200;
    constexpr float secondsPerTurn = 5.236F;
    Image& light = buildCentered("rotate_light", {static_cast<float>(stageW) / 2, y});
    light.setAlpha(0.6F);
    // A full turn in 5.236 seconds makes 1.2 radians per second. It ends at the angle where it
    // began, so a repetition shows no jump.
    engine::FrameClock::ins().tween(light, secondsPerTurn).rotateTo(2 * std::numbers::pi_v<float>).repeat(0);
}

void FightResult::buildFoot()
{
    const auto width = static_cast<float>(stageW);
    buildImage(assets.texture("result_hr"), 0, footY, width);
    Button& button = buildButton(
        {.picture = "comp_button_blue_167_69", .caption = L("0114108"), .y = footY + 34, .name = "closeBtn"});
    // Centered only now, because the width is asked from the finished button.
    button.setX((width - button.width()) / 2);
}

std::string FightResult::title() const
{
    const bool isInvader = FightLogic::ins().invaderIsMe(data);
    const int grid = isInvader ? data.aGridId : data.dGridId;
    // With a grid id of 0 the name stands alone; otherwise the text for the grid follows it
    // directly.
    return (isInvader ? data.aName : data.dName) + (grid == 0 ? "" : Tool::ins().gridId2String(grid));
}

Image& FightResult::buildCentered(std::string_view picture, Point middle)
{
    Image& image = buildImage(assets.texture(picture), middle.x, middle.y);
    // With the pivot in the middle, the given point is the center of the picture, and turning or
    // scaling leaves it in place.
    image.setPivot(image.width() / 2, image.height() / 2);
    return image;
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
    // Indexed by MyResult, so the order must stay won, lost, draw.
    constexpr std::array pictures{"result_win", "result_lost", "result_draw"};
    const FightLogic::MyResult result = FightLogic::ins().getMyResult(data);
    Image& badge = buildCentered(pictures[result], {static_cast<float>(stageW) / 2, verdictY});
    // Starts at four times its size and invisible, then shrinks into place within 0.3 seconds.
    badge.setScale(4);
    badge.setAlpha(0);
    engine::FrameClock::ins().tween(badge, 0.3, Easing::easeOut).scaleTo(1).fadeTo(1);
    // A draw is treated like a defeat here and brings no prizes.
    if (result == FightLogic::won)
    {
        spoils->showPrizes(data.award);
    }
    else
    {
        spoils->showNothing();
    }
}
