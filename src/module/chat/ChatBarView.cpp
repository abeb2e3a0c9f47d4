#include "module/chat/ChatBarView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "engine/text/Letters.h"
#include "engine/text/TextLayout.h"
#include "module/chat/ChatLogic.h"

#include <algorithm>
#include <ranges>

namespace
{

std::string_view prefixIdOf(int channel)
{
    switch (channel)
    {
    case ChatLine::WORLD:
        return "0118009";
    case ChatLine::ALLIANCE:
        return "0118010";
    case ChatLine::HERALD:
        return "0118011";
    default:
        return "0118012";
    }
}

/// With a line break somebody could make up what others have said.
std::string withoutBreaks(std::string text)
{
    std::ranges::replace(text, '\n', ' ');
    return text;
}

/// What has no room ends with dots, and after a whole word if that leaves most of the line.
void write(TextField& line, const std::string& speaker, const std::string& words)
{
    const auto show = [&](const std::string& shown) // Says whether all of it has room.
    {
        line.setRuns({{.text = speaker, .color = wood::label}, {.text = shown, .color = wood::text}});
        const engine::TextLayout& text = line.layout();
        return text.lines.empty() || text.lines.front().glyphCount == text.glyphs.size();
    };
    if (show(words))
    {
        return;
    }
    constexpr std::size_t mostInLine = 150;
    const engine::Letters letters = engine::splitLetters(words);
    const auto counts =
        std::views::iota(std::size_t(1), std::clamp(letters.size(), std::size_t(1), mostInLine));
    const auto tooMany = std::ranges::partition_point(
        counts, [&](std::size_t count) { return show(engine::joinLetters(letters, 0, count) + "…"); });
    std::string shown = engine::joinLetters(letters, 0, tooMany - counts.begin());
    const std::size_t endOfWord = words[shown.size()] == ' ' ? shown.size() : shown.find_last_of(' ');
    if (endOfWord != std::string::npos && endOfWord >= shown.size() / 2)
    {
        shown.resize(shown.find_last_not_of(" ,", endOfWord) + 1);
    }
    show(shown + "…");
}

} // namespace

void ChatBarView::initUI()
{
    constexpr float buttonWidth = 72;
    constexpr float margin = 8;
    constexpr float lineHeight = 26;
    const auto width = static_cast<float>(stageW);
    buildImage("comp_chat_bg", 0, 0, width, H);
    buildDragButton({.picture = "home_button_chat", .name = "button_chat"});
    const float x = buttonWidth + margin;
    const auto build = [&](float y, std::string name)
    {
        TextField& line = buildText({.area = {x, y, width - x - margin, lineHeight},
                                     .size = 18,
                                     .color = wood::text,
                                     .align = TextAlign::left,
                                     .name = std::move(name)});
        line.setShrinkToFit(false);
        line.setCutOff(true);
        return &line;
    };
    const float middle = H / 2;
    lines = {build(middle - lineHeight, "chat_line_before"), build(middle, "chat_newest_line")};
}

void ChatBarView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CHAT_MSG_UPDATE, this, &ChatBarView::onSaid);
}

void ChatBarView::onSaid()
{
    const std::vector<ChatLine>& newest = ChatLogic::ins().getMsg(ChatLogic::NEWEST);
    for (std::size_t index = 0; TextField* const line : lines)
    {
        if (index < newest.size())
        {
            const ChatLine& said = newest[index];
            write(*line, L(prefixIdOf(said.type)) + said.writer() + ": ", withoutBreaks(said.msg));
        }
        else
        {
            line->setText("");
        }
        ++index;
    }
}

void ChatBarView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    sendEvent(PlugEventType::OPEN_SUB_CHAT);
}
