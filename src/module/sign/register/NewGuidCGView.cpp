/*
 * Plays the opening on a black stage as a chain of timed steps. After the horse, startStory either
 * adds GameCGView for a new player or goes straight to the closing lines. With the story, the
 * CGHAND event leads on to those lines instead. Both ways end in enterGame, which requests the
 * sign-in.
 */
#include "module/sign/register/NewGuidCGView.h"

#include "conf/BootConf.h"
#include "conf/PlugEventType.h"
#include "conf/SoundConfig.h"
#include "conf/SoundEventType.h"
#include "core/layer/LayerType.h"
#include "engine/platform/Timer.h"
#include "module/actionClip/HorseView.h"
#include "module/sign/SignGameLogic.h"
#include "module/sign/register/GameCGView.h"

namespace
{

constexpr int horseMilliseconds = 3500;
// Must outlast both lines: the second starts after 2 seconds and takes 2 more, which leaves half a
// second to read.
constexpr int linesMilliseconds = 4500;
constexpr double writeSeconds = 2;

} // namespace

NewGuidCGView::NewGuidCGView()
{
    layerType = LayerType::SUB;
}

void NewGuidCGView::initUI()
{
    addChild<Quad>(static_cast<float>(stageW), static_cast<float>(stageH), engine::black);
    HorseView::ins().show();
    engine::Timer::once(*this, horseMilliseconds, [this] { startStory(); });
}

void NewGuidCGView::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::CGHAND, this, &NewGuidCGView::writeClosingLines);
    addListener(PlugEventType::EXIT_GAME, this, &NewGuidCGView::dispose); // Its end would sign in again.
}

void NewGuidCGView::startStory()
{
    if (BootConf::IS_NEW_PLAYER)
    {
        addChild<GameCGView>();
    }
    else
    {
        writeClosingLines();
    }
}

void NewGuidCGView::writeClosingLines()
{
    sendEvent(SoundEventType::LOOP, SoundConfig::FIELD);
    writeLine("0136001", {20, 200, 400, 50}, 0);
    writeLine("0136002", {150, 260, 450, 50}, writeSeconds);
    engine::Timer::once(*this, linesMilliseconds, [this] { enterGame(); });
}

/// A window moves over the line from its beginning on.
void NewGuidCGView::writeLine(std::string_view textId, Rect area, double delaySeconds)
{
    constexpr float windowWidth = 400;
    auto& window = addChild<Container>();
    buildText({.text = L(textId),
               .area = area,
               .size = 25,
               .color = engine::white,
               .align = TextAlign::left,
               .parent = &window});
    const auto reveal = [&window, area](float x) {
        window.setClip(Rect{x, area.y, windowWidth, area.height});
    };
    // Puts the window just left of the line at once, so a line that waits for its delay stays
    // hidden. For x 20 the window slides from -380 to 20; text reaching further than 400 from the
    // line's start would stay cut off.
    reveal(area.x - windowWidth);
    engine::FrameClock::ins()
        .tween(window, writeSeconds)
        .after(delaySeconds)
        .change(area.x - windowWidth, area.x, reveal);
}

void NewGuidCGView::enterGame()
{
    SignGameLogic::ins().requestSignIn();
}
