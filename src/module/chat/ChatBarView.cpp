#include "module/chat/ChatBarView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/chat/ChatLogic.h"

#include <algorithm>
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
        line.setCutOff(true); // What has no room ends with a whole word.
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
        std::vector<engine::TextRun> runs;
        if (index < newest.size())
        {
            const ChatLine& said = newest[index];
            runs = {{.text = L(prefixIdOf(said.type)) + said.sendername + ": ", .color = wood::label},
                    {.text = withoutBreaks(said.msg), .color = wood::text}};
        }
        line->setRuns(std::move(runs));
        ++index;
    }
}

void ChatBarView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    sendEvent(PlugEventType::OPEN_SUB_CHAT);
}
