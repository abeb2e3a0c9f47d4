/*
 * Loads the pictures of a battle and then sets it up in one go: a background over the whole stage,
 * and on it the figures of a fixed table. A waiting sign stands from initUI until the figures are
 * placed, or until the view is disposed of while still loading; isLoading settles which of the two
 * takes it down.
 */
#include "module/sign/register/CgView.h"

#include "module/actionClip/LoadingMCWaiting.h"
#include "module/comp/Sheep.h"

#include <array>
#include <string_view>

namespace
{

enum Facing
{
    leftUp = 1,
    leftDown = 3,
    rightDown = 4
};

// Positions count from the middle of the stage, so the field stays centred at each size: on a
// stage of 800 by 1200, {-108, -120} lands at (292, 480). In the table a fifth value is the scale
// and a sixth the frame rate, so a row ending in 2, 12 is drawn at double size with 12 frames a
// second.
struct Figure
{
    std::string_view frames;
    Facing facing;
    Point fromMiddle;
    int pivotY;
    float scale = 1;
    float fps = 16;
};

/// Later ones stand in front.
constexpr std::array figures{
    Figure{"cg_cavalry_troop", rightDown, {-108, -120}, 44},
    Figure{"cg_cavalry_troop", rightDown, {20, -170}, 44},
    Figure{"cg_cavalry_troop", rightDown, {120, -128}, 44},
    Figure{"cg_cavalry_troop", rightDown, {220, -86}, 44},
    Figure{"cg_cavalry_troop", rightDown, {190, 4}, 44},
    Figure{"cg_cavalry_puiple", rightDown, {-20, -60}, 73},
    Figure{"cg_cavalry_puiple", rightDown, {40, -30}, 73},
    Figure{"cg_cavalry_puiple", rightDown, {100, 0}, 73},
    Figure{"cg_cavalry_red", leftUp, {-100, 74}, 90},
    Figure{"cg_cavalry_red", leftUp, {-40, 104}, 90},
    Figure{"cg_cavalry_red", leftUp, {20, 134}, 90},
    Figure{"cg_infantry_troop", leftUp, {-205, 18}, 64},
    Figure{"cg_infantry_troop", leftUp, {125, 180}, 64},
    Figure{"cg_catapult", leftUp, {-200, 134}, 82},
    Figure{"cg_catapult", leftUp, {-100, 184}, 82},
    Figure{"cg_catapult", leftUp, {0, 234}, 82},
    Figure{"cg_fireball", leftUp, {-108, -120}, 80},
    Figure{"cg_fireball", leftUp, {-20, -60}, 80, 3},
    Figure{"cg_fireball", leftUp, {40, -30}, 80, 2},
    Figure{"cg_fireball", leftUp, {100, 0}, 80},
    Figure{"cg_fireball", leftUp, {170, -107}, 80, 2},
    Figure{"cg_buff_light", leftDown, {-100, 180}, 70, 2, 12},
    Figure{"cg_flame", leftDown, {86, -285}, 65, 2, 12},
    Figure{"cg_flame", leftDown, {215, 292}, 65, 2, 12},
};

} // namespace

void CgView::initUI()
{
    View::initUI();
    LoadingMCWaiting::ins().init();
    pictures.enqueue("asset/public/cg/");
    pictures.loadThen(*this, [this] { onLoaded(); });
}

void CgView::onLoaded()
{
    isLoading = false;
    const auto width = static_cast<float>(stageW);
    const auto height = static_cast<float>(stageH);
    // Built first, or it would cover the figures.
    buildImage(pictures.texture("cg_bg"), 0, 0, width, height).setTouchable(true);
    for (const Figure& figure : figures)
    {
        const ClipFrames frames = pictures.textures(figure.frames);
        // A figure has frames for one direction only. leftDown shares the second slot with
        // rightDown, and the slot not used stays empty.
        const bool goesUp = figure.facing == leftUp;
        // The way has a single point, so the figure has nowhere to walk.
        addChild<Sheep>(
            SheepSettings{.way = {{Point{width / 2, height / 2} + figure.fromMiddle, figure.facing}},
                          .leftUpTex = goesUp ? frames : ClipFrames(),
                          .rightDownTex = goesUp ? ClipFrames() : frames,
                          .sheepPivotY = figure.pivotY,
                          .scale = figure.scale,
                          .fps = figure.fps});
    }
    LoadingMCWaiting::ins().closeView();
}

void CgView::dispose()
{
    // Reads and clears the flag in one step, so a second dispose doesn't take down a sign that
    // someone else has put up since.
    if (std::exchange(isLoading, false))
    {
        LoadingMCWaiting::ins().closeView(); // Nobody else would.
    }
    View::dispose();
}
