/*
 * Adds a line for typing to the question popup. The text given at construction waits in content
 * until initUI() has made the field; from then on the field holds what counts, and answer() reads
 * it when a button is tapped.
 */
#include "module/comp/PopupInputView.h"

#include "module/comp/Scale9Image.h"
#include "module/comp/TextInput.h"

#include <utility>

namespace
{

constexpr float titleTop = 40;
constexpr float entryBelowTitle = 70;
constexpr int maxCharacters = 30;

} // namespace

PopupInputView::PopupInputView(std::string question, std::string text, std::string okText,
                               std::string cancelText)
    : PopupQuestionView(std::move(question), std::move(okText), std::move(cancelText)),
      content(std::move(text))
{
    layerType.clear(); // It appears where its owner adds it.
}

void PopupInputView::initUI()
{
    PopupQuestionView::initUI();
    buildQuestion({0, titleTop, bg->width(), 40});

    // Centred: on a panel 528 wide it begins (528 - 256) / 2 = 136 from the left, and 40 + 70 =
    // 110 from the top. The input takes its area from this picture, so both move together.
    const Image& ground = buildImage("comp_input_bg_256_44", bg->x() + (bg->width() - 256) / 2,
                                     bg->y() + titleTop + entryBelowTitle);
    input = &buildInput(
        {.size = 22, .color = parchment::text, .maxChars = maxCharacters},
        {.area = {ground.x(), ground.y(), ground.width(), ground.height()}, .name = "input_popup"});
    input->setText(content);

    buildButtons(100);
}

void PopupInputView::answer(std::string_view type)
{
    // Cancel carries the typed text too, so the owner has to go by the type. onTriggered() calls
    // this before it closes the popup.
    dispatchEvent(type, engine::Payload(input->text()), true);
}
