/*
 * Shows start-up progress by building a screen in fixed 640 by 960 coordinates and moving it with
 * each report. The constructor only sets the scale. onMade creates the children, and setProcess
 * then drives them through the raw pointers kept there, so it must not run before onMade has built
 * them.
 */
#include "Loading.h"

#include "conf/GameDefine.h"
#include "conf/SoundConfig.h"
#include "conf/SoundEventType.h"
#include "core/notice/Notifier.h"

#include <iomanip>
#include <sstream>

namespace
{

// The screen is laid out on a frame of this size, then stretched to the stage.
constexpr float frameWidth = 640;
constexpr float frameHeight = 960;

constexpr float barAboveBottom = 200;
constexpr float fillWidth = 400;
constexpr float fillHeight = 40;
constexpr float runnerStart = 40;
constexpr float hoofDepth = 8; // Some air below the runner in its picture.

} // namespace

Loading::Loading(float fullW, float fullH, const engine::AssetManager& loadingAssets) : assets(loadingAssets)
{
    // The axes are scaled apart: a stage of 1280 by 960 gives 2 and 1, so the pictures widen to
    // cover it without a border.
    setScale(fullW / frameWidth, fullH / frameHeight);
}

void Loading::onMade()
{
    auto& background = addChild<Image>(assets.texture("Loading_BG"));
    background.setWidth(frameWidth);
    // The bar comes first, since the runner is placed by its rectangle; setProcess needs both.
    buildBar();
    buildRunner();
    setProcess(0, 1);
    Notifier::ins().sendEvent(SoundEventType::LOOP, SoundConfig::LOADING);
}

void Loading::buildBar()
{
    auto& frame = addChild<Image>(assets.texture("process_bg"));
    bar = {(frameWidth - frame.width()) / 2, frameHeight - barAboveBottom, frame.width(), frame.height()};
    frame.setPosition(bar.x, bar.y);

    // The clip goes on this container, so the picture inside is uncovered from the left and not
    // squeezed.
    fill = &addChild<Container>();
    fill->setPosition(bar.x, bar.y);
    fill->addChild<Image>(assets.texture("process"));

    const engine::TextStyle style{
        .font = std::string(GameDefine::FONT_NAME), .size = 20, .color = engine::white};
    percentage = &addChild<TextField>(240.0F, 30.0F, "", style);
    percentage->setPosition(bar.x + 100, bar.bottom() + 10);
}

void Loading::buildRunner()
{
    runner = &addChild<MovieClip>(assets.textures("OnLoaing"), 8.0F);
    runner->setTouchable(false);
    // The bar's top is at 960 - 200 = 760, so a runner 100 high gets y 668 and its lowest 8 units
    // overlap the frame.
    runner->setY(bar.y - runner->height() + hoofDepth);
}

void Loading::setProcess(double ratio, int phase)
{
    // A ratio of 0.25 uncovers 100 units, puts the runner at 140 and writes "Loading:25.00%(1/2)"
    // in phase 1. The ratio is not clamped here.
    const float done = static_cast<float>(ratio) * fillWidth;
    fill->setClip(Rect{0, 0, done, fillHeight});
    runner->setX(runnerStart + done);

    std::ostringstream text;
    text << "Loading:" << std::fixed << std::setprecision(2) << ratio * 100 << "%(" << phase << "/2)";
    percentage->setText(text.str());
}
