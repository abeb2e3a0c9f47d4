#include "module/chat/ChatBarView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "engine/text/Letters.h"
#include "engine/text/TextLayout.h"
#include "module/chat/ChatLogic.h"

#include <algorithm>
#include <functional>
#include <optional>
#include <ranges>
#include <utility>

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

/// Where the letters begin that have no room, in the text of the whole line.
std::optional<std::size_t> endOfRoom(const TextField& line)
{
    const engine::TextLayout& text = line.layout();
    const std::size_t shown = text.lines.empty() ? 0 : text.lines.front().glyphCount;
    const auto hidden = text.glyphs | std::views::drop(shown);
    return hidden.empty()
               ? std::nullopt
               : std::optional(
                     std::ranges::min(hidden, {}, &engine::TextLayout::Glyph::textOffset).textOffset);
}

/// As many as there is room for, when the first word alone is too long.
void showFirstLetters(const std::string& words,
                      const std::function<std::optional<std::size_t>(const std::string&)>& show)
{
    constexpr std::size_t mostInLine = 150;
    const engine::Letters letters = engine::splitLetters(words);
    const auto begin = [&letters](std::size_t count) { return engine::joinLetters(letters, 0, count) + "…"; };
    const auto counts =
        std::views::iota(std::size_t(1), std::clamp(letters.size(), std::size_t(1), mostInLine));
    const auto tooMany =
        std::ranges::partition_point(counts, [&](std::size_t count) { return !show(begin(count)); });
    show(begin(tooMany - counts.begin()));
}

/// What has no room ends after a whole word, and with dots.
void write(TextField& line, const std::string& speaker, std::string words)
{
    const auto show = [&](const std::string& shown)
    {
        line.setRuns({{.text = speaker, .color = wood::label}, {.text = shown, .color = wood::text}});
        return endOfRoom(line);
    };
    for (std::optional<std::size_t> end = show(words); end; end = show(words))
    {
        const std::size_t room = *end - std::min(*end, speaker.size());
        const std::size_t blank = room == 0 ? std::string::npos : words.find_last_of(' ', room - 1);
        if (blank == std::string::npos)
        {
            showFirstLetters(words, show);
            return;
        }
        words = words.substr(0, words.find_last_not_of(" ,", blank) + 1) + "…";
    }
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
            write(*line, L(prefixIdOf(said.type)) + said.sendername + ": ", withoutBreaks(said.msg));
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
