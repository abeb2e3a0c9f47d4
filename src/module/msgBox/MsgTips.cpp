#include "module/msgBox/MsgTips.h"

#include "conf/SoundConfig.h"
#include "core/layer/LayerType.h"
#include "core/view/TouchBlocker.h"

namespace
{

constexpr int standMilliseconds = 1500;
constexpr double tweenSeconds = 0.3;
constexpr float startY = 480;
constexpr float standY = 386.5F;
constexpr float endY = 293;
constexpr float blockerWidth = 640;

} // namespace

MsgTips::MsgTips()
    : wait(
          standMilliseconds, [this] { fade(); }, 1)
{
    layerType = LayerType::POPUP;
}

void MsgTips::build()
{
    addChild<TouchBlocker>(blockerWidth, static_cast<float>(stageH));
    strip = &addChild<Container>();
    for (const float alpha : {1.0F, 0.6F}) // One veil alone lets the letters below shine through.
    {
        buildImage({.picture = "msgTips_bg", .width = static_cast<float>(stageW), .parent = strip})
            .setAlpha(alpha);
    }
    const Image& icon = buildImage({.picture = "msgTips_icon", .x = 5, .y = 30, .parent = strip});
    message = &buildText({.area = {icon.width(), 0, 380, 180},
                          .color = engine::white,
                          .name = "tips_message",
                          .parent = strip});
}

void MsgTips::showMsgTips(const std::string& msg, engine::Color color)
{
    playSound(SoundConfig::SHOW_TIPS);
    if (!strip)
    {
        build();
    }
    message->setText(msg);
    message->setColor(color);
    show();

    strip->setY(startY);
    strip->setScale(1, 0);
    strip->setAlpha(0.1F);
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*strip); // The tip before may be fading.
    clock.tween(*strip, tweenSeconds).moveToY(standY).scaleTo(1).fadeTo(1);

    wait.reset();
    wait.start();
}

void MsgTips::fade()
{
    engine::FrameClock::ins()
        .tween(*strip, tweenSeconds)
        .moveToY(endY)
        .fadeTo(0)
        .then(*this, [this] { removeFromParent(); });
}
