#include "module/msgBox/BoxView.h"

#include "core/layer/LayerType.h"
#include "core/view/TouchBlocker.h"
#include "module/comp/Panels.h"

#include <utility>

namespace
{

constexpr double tweenSeconds = 0.18;
constexpr Point seed{320, 480}; // Where boxes grow from.
constexpr float seedAlpha = 0.3F;
constexpr engine::Color textColor = 0x5E3E23;
constexpr float textSize = 20;
constexpr float textMargin = 40; // Lines end well before the frame.

} // namespace

BoxView::BoxView()
{
    layerType = LayerType::POPUP;
}

void BoxView::buildBox(float panelHeight)
{
    addChild<TouchBlocker>(static_cast<float>(stageW), static_cast<float>(stageH));
    box = &addChild<Container>();
    box->addChild(makeDialogPanel(panelWidth, panelHeight));
}

TextField& BoxView::buildMessage(float top, float height)
{
    TextField& message = buildText("", {textMargin, top, panelWidth - 2 * textMargin, height}, textSize,
                                   textColor, TextAlign::center, box);
    message.setName("box_message");
    return message;
}

Button& BoxView::buildBoxButton(float labelSize)
{
    return buildButton("comp_button_blue_167_69_up", "comp_button_blue_167_69_down", "", 0, 0, labelSize,
                       engine::white, box);
}

void BoxView::open(float panelY)
{
    show();
    box->setTouchable(true);
    box->setPosition(seed.x, seed.y);
    box->setScale(0);
    box->setAlpha(seedAlpha);

    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*box); // It may be closing.
    clock.tween(*box, tweenSeconds)
        .moveTo((static_cast<float>(stageW) - panelWidth) / 2, panelY)
        .scaleTo(1)
        .fadeTo(1);
}

void BoxView::shrink(Point to, float alpha, std::function<void()> onClosed)
{
    box->setTouchable(false); // A second tap would answer twice.
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*box);
    clock.tween(*box, tweenSeconds)
        .moveTo(to.x, to.y)
        .scaleTo(0)
        .fadeTo(alpha)
        .then(*this,
              [this, onClosed = std::move(onClosed)]
              {
                  removeFromParent();
                  onClosed();
              });
}
