/*
 * Plays a fixed chain of animations and then calls the function given to the constructor. After a
 * pause, slideIn brings the fire to the middle, streak sends two lights past it and slideOut
 * clears the view; each step starts the next when its tween ends. The times add up to 0.1 + 0.3 +
 * 0.7 + 0.3 = 1.4 seconds.
 */
#include "module/fight/FightOpening.h"

#include <utility>

namespace
{

constexpr float darkness = 208.0F / 255;
constexpr double pauseSeconds = 0.1;
constexpr double slideSeconds = 0.3;
constexpr double streakSeconds = 0.7;

} // namespace

FightOpening::FightOpening(const engine::AssetManager& pictures, std::function<void()> onOver)
    : assets(pictures), then(std::move(onOver))
{
    setTouchable(false); // The way to skip it lies below.
}

void FightOpening::initUI()
{
    cover = &addChild<Quad>(static_cast<float>(stageW), static_cast<float>(stageH), engine::black);
    cover->setAlpha(darkness);
    // Starts just beyond the right edge, from where slideIn fetches it.
    fire = &buildImage(assets.texture("fire"), static_cast<float>(stageW),
                       (static_cast<float>(stageH) - 100) / 2);
}

void FightOpening::initData()
{
    delayCall(pauseSeconds, [this] { slideIn(); });
}

void FightOpening::slideIn()
{
    engine::FrameClock::ins()
        .tween(*fire, slideSeconds, Easing::easeOut)
        .moveToX((static_cast<float>(stageW) - fire->width()) / 2)
        .then(*this, [this] { streak(); });
}

void FightOpening::streak()
{
    constexpr float above = 90;
    constexpr float farLeft = -540;
    const auto right = static_cast<float>(stageW);
    const auto fly = [this](float from, float to, float y) -> engine::Tween&
    {
        Image& light = buildImage(assets.texture("fire_light"), from, y);
        light.setScale(2);
        return engine::FrameClock::ins().tween(light, streakSeconds).moveToX(to);
    };
    fly(farLeft, right, fire->y() - above);
    // Both lights take equally long, so it is enough that the second one continues the chain.
    fly(right, farLeft, fire->y() + fire->height() - above).then(*this, [this] { slideOut(); });
}

void FightOpening::slideOut()
{
    auto& clock = engine::FrameClock::ins();
    clock.tween(*cover, slideSeconds, Easing::easeIn).fadeTo(0);
    clock.tween(*fire, slideSeconds, Easing::easeIn)
        .moveToX(-fire->width())
        .then(*this,
              [this]
              {
                  setVisible(false);
                  // onOver must hold a function, since calling an empty std::function throws.
                  then();
              });
}
