/*
 * Lists what was said to the world and asks for the writer's card when a row is tapped. fillList
 * puts a Writer into each row's data, and onTriggered reads it back from the tapped button.
 */
#include "module/chat/ChatWorldView.h"

#include "module/chat/ChatList.h"
#include "module/chat/ChatLogic.h"
#include "module/comp/DragButton.h"
#include "module/rank/CardOpener.h"
#include "net/requests/MessageSender.h"

namespace
{

constexpr int mostLetters = 70;
constexpr std::size_t septLetters = 12;

/// Whose card a row leads to. The game itself has none.
struct Writer
{
    int id;
    std::string name;
};

} // namespace

ChatWorldView::ChatWorldView() : ChatChannelView(ChatLogic::TO_WORLD, mostLetters)
{
}

void ChatWorldView::initUI()
{
    ChatChannelView::initUI();
    addChild<CardOpener>(RankTipsView::Mode::chat);
}

void ChatWorldView::fillList()
{
    for (const ChatLine& line : ChatLogic::ins().getMsg(ChatLine::WORLD))
    {
        // A line without a sender's name shows a stock name, but its Writer keeps the empty one.
        // By that onTriggered knows a row without a card.
        list->addRow({.icon = "chat_icon_world",
                      .name = line.sendername.empty() ? L("0118006") : line.sendername,
                      .time = line.sendTime,
                      .msg = line.msg,
                      .data = Writer{line.sender, line.sendername}})
            .addTag(line.septName, septLetters);
    }
}

void ChatWorldView::onTriggered(Event& event)
{
    // Both casts give null on a mismatch, so other buttons and other data are passed over without
    // a sound.
    const auto* const row = dynamic_cast<const DragButton*>(event.target);
    const auto* const writer = row ? std::any_cast<Writer>(&row->data) : nullptr;
    if (writer && !writer->name.empty())
    {
        playTapSound();
        MessageSender::ins().GetPlayerInfo(writer->id, writer->name);
    }
}
