#include "module/comp/PopupQuestionView.h"

#include "module/comp/Scale9Image.h"

#include <utility>

namespace
{

constexpr engine::Color textColor = 0x5E3E23;
constexpr float textSize = 22;
constexpr float panelHeight = 300;
constexpr float buttonWidth = 153;
constexpr float gap = 20;
constexpr double tweenSeconds = 0.5;

} // namespace

PopupQuestionView::PopupQuestionView(std::string question, std::string okText, std::string cancelText)
    : title(std::move(question)), okLabel(std::move(okText)), cancelLabel(std::move(cancelText))
{
    bgH = panelHeight;
}

void PopupQuestionView::buildTitle(const Rect& area)
{
    buildText(title, {bg->x() + area.x, bg->y() + area.y, area.width, area.height}, textSize, textColor);
}

void PopupQuestionView::buildButtons(float aboveBottom)
{
    const float middle = bg->x() + bg->width() / 2;
    const float top = bg->y() + panelHeight - aboveBottom;
    const auto build = [this, top](const std::string& label, float x)
    {
        return &buildButton("comp_button_blue_153_69_up", "comp_button_blue_153_69_down", label, x, top,
                            textSize, engine::white);
    };
    okBtn = build(okLabel, middle - gap / 2 - buttonWidth);
    okBtn->setName("button_ok");
    cancelBtn = build(cancelLabel, middle + gap / 2);
    cancelBtn->setName("button_cancel");
}

void PopupQuestionView::centerPivot()
{
    const auto x = static_cast<float>(stageW) / 2;
    const auto y = static_cast<float>(stageH) / 2;
    setPivot(x, y);
    setPosition(x, y);
}

void PopupQuestionView::appear()
{
    setAlpha(0);
    setScale(0);
    engine::FrameClock::ins().tween(*this, tweenSeconds, Easing::easeOutBack).scaleTo(1).fadeTo(1);
}

void PopupQuestionView::onTriggered(Event& event)
{
    event.stopAtOnce(); // The popup may be a child of another view, which must not take the buttons for its
                        // own.
    if (isClosing)
    {
        return;
    }
    isClosing = true;
    if (event.target == okBtn)
    {
        answer("ok");
    }
    else if (event.target == cancelBtn)
    {
        answer("cancel");
    }
    disappear();
}

void PopupQuestionView::disappear()
{
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*this); // It may still be growing.
    clock.tween(*this, tweenSeconds, Easing::easeInBack)
        .scaleTo(0)
        .fadeTo(0)
        .then(*this, [this] { dispose(); });
}
