#include "module/chat/ChatInputBar.h"

#include "Assets.h"
#include "module/comp/InputBg.h"
#include "module/comp/TextInput.h"

#include <utility>

ChatInputBar::ChatInputBar(int mostLetters, std::function<void(const std::string&)> send)
    : maxChars(mostLetters), onSend(std::move(send))
{
}

void ChatInputBar::initUI()
{
    constexpr float margin = 16;
    constexpr Point button{153, 69};
    constexpr float entryHeight = 60;
    constexpr Point edge{12, 4}; // Of the entry's ground.
    const auto width = static_cast<float>(stageW);
    const float buttonX = width - margin - button.x;
    const Rect entry{margin, (H - entryHeight) / 2, buttonX - 2 * margin, entryHeight};
    buildImage(Assets::getTexture("mail_bottom_bar_bg"), 0, 0, width).setTouchable(true);
    addChild<InputBg>(entry.width, entry.height).setPosition(entry.x, entry.y);
    input = &buildInput(
        {.size = 28, .color = parchment::text, .maxChars = maxChars, .hAlign = engine::HorizontalAlign::left},
        {.area = {entry.x + edge.x, entry.y + edge.y, entry.width - 2 * edge.x, entry.height - 2 * edge.y},
         .name = "input_chat"});
    input->setWordWrap(true); // A long message would be too small to read in one line.
    input->setCutOff(true);
    buildButton({.picture = "comp_button_blue_153_69",
                 .caption = L("0118005"),
                 .x = buttonX,
                 .y = (H - button.y) / 2,
                 .isOrder = true,
                 .name = "button_send"});
}

void ChatInputBar::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    const std::string text = input->text();
    input->setText("");
    onSend(text);
}
