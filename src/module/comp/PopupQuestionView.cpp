/*
 * Holds what the question popups share: the texts, the opening and closing movement, the two
 * buttons and the way from a tap to an answer. Derived classes call buildQuestion() and
 * buildButtons() from their initUI(), after the base has made the panel, and turn the answer into
 * an event in answer().
 */
#include "module/comp/PopupQuestionView.h"

#include "module/comp/Scale9Image.h"

#include <utility>

namespace
{

constexpr float panelHeight = 300;
constexpr float buttonWidth = 153;
constexpr float gap = 20;
constexpr double seconds = 0.5;

} // namespace

PopupQuestionView::PopupQuestionView(std::string question, std::string okText, std::string cancelText)
    : title(std::move(question)), okLabel(std::move(okText)), cancelLabel(std::move(cancelText))
{
    // Set here because PopupFrameView::initUI() reads it for the panel. buildButtons() counts from
    // the same constant, so a derived class that changes bgH would move the panel's bottom but not
    // the buttons.
    bgH = panelHeight;
    opening = {.seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.seconds = seconds, .easing = Easing::easeInBack};
}

// The area counts from the panel's top left corner, not from the popup's.
void PopupQuestionView::buildQuestion(const Rect& area)
{
    buildText(
        {.text = title, .area = {bg->x() + area.x, bg->y() + area.y, area.width, area.height}, .size = 22});
}

void PopupQuestionView::buildButtons(float aboveBottom)
{
    const float middle = bg->x() + bg->width() / 2;
    const auto build =
        [this, y = bg->y() + panelHeight - aboveBottom](std::string label, float x, std::string name)
    {
        return &buildButton({.picture = "comp_button_blue_153_69",
                             .caption = std::move(label),
                             .x = x,
                             .y = y,
                             .name = std::move(name)});
    };
    // On a panel 528 wide from x = 0 the middle is 264: OK covers 101 to 254 and Cancel 274 to
    // 427, which leaves 101 on both sides.
    okBtn = build(okLabel, middle - gap / 2 - buttonWidth, "button_ok");
    cancelBtn = build(cancelLabel, middle + gap / 2, "button_cancel");
}

void PopupQuestionView::onTriggered(Event& event)
{
    event.stopAtOnce(); // The popup may be a child of another view, which must not take the buttons for its
                        // own.
    if (event.target == okBtn)
    {
        answer(CommonEventType::OK);
    }
    else if (event.target == cancelBtn)
    {
        answer(CommonEventType::CANCEL);
    }
    // Reached for the close button as well, which gives no answer. The answer goes out first,
    // while the popup is still open.
    close();
}
