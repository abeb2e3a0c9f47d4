/*
 * Draws one conversation: a caption with the partner's name, the lines said so far and an input
 * bar. No rows are stored here. The list is given fillList as its callback, which reads the lines
 * from ChatLogic by index and learns the partner's name on the way. Both a sent line and an update
 * event end in a refresh of the list.
 */
#include "module/chat/ChatSubPrivate.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/logic/LocalLogic.h"
#include "module/chat/ChatChannelView.h"
#include "module/chat/ChatInputBar.h"
#include "module/chat/ChatList.h"
#include "module/chat/ChatLogic.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

constexpr float listTop = 75;
// Ends the list where the channel view's list ends: that bottom edge, less this view's own offset
// and the 75 above its list.
constexpr float listHeight =
    ChatChannelView::listTop + ChatChannelView::listHeight - ChatSubPrivate::top - listTop;
constexpr float rowStep = 100;
constexpr int maxChars = 74;
constexpr std::size_t septLetters = 10;

} // namespace

void ChatSubPrivate::initUI()
{
    const auto width = static_cast<float>(stageW);
    const float height = static_cast<float>(stageH) - top;
    const TexturePtr ground = Picture("sub_bg");
    // The region starts at top, so the picture continues as if it were drawn from the head of the
    // stage. It is touchable to catch the taps that fall between the widgets.
    buildImage(Texture::region(ground, {0, top, width, height}), 0, 0, width, height).setTouchable(true);
    buildButton({.picture = "comp_button_return", .x = 12, .y = 3, .name = "button_back"});
    caption = &buildText({.text = L("0118008"),
                          .area = {104, 3, width - 124, 69},
                          .size = 24,
                          .color = wood::title,
                          .align = TextAlign::left,
                          .isOneLine = true,
                          .name = "chat_partner"});
    list = &addChild<ChatList>(
        ChatList::Settings{.height = listHeight, .step = rowStep, .fill = [this] { fillList(); }});
    list->setY(listTop);
    addChild<ChatInputBar>(maxChars, [this](const std::string& text) { send(text); })
        .setY(height - ChatInputBar::H);
    // Comes last because fillList writes into caption and adds rows to list, so both pointers must
    // be set by now.
    list->refresh();
}

void ChatSubPrivate::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CHAT_MSG_UPDATE, this, &ChatSubPrivate::onSaid);
}

void ChatSubPrivate::fillList()
{
    const std::vector<Conversation>& conversations = ChatLogic::ins().conversations();
    // An index beyond the conversations adds no rows and leaves partner and caption as they were.
    if (index >= conversations.size())
    {
        return;
    }
    const Conversation& conversation = conversations[index];
    partner = conversation.sendername;
    caption->setText(L("0118008") + partner);
    for (const ChatLine& line : conversation.arr)
    {
        list->addRow({.name = line.writer(), .time = line.sendTime, .msg = line.msg})
            .addTag(line.septName, septLetters);
    }
}

void ChatSubPrivate::onSaid()
{
    list->refresh();
}

void ChatSubPrivate::onTriggered(Event& event)
{
    event.stop(); // The list below has rows and buttons of its own.
    if (event.target->name() == "button_back")
    {
        playTapSound();
        sendEvent(PlugEventType::CLOSE_SUB_CHAT_PRIVATE);
    }
}

/// The server tells only the partner, so the player's own line is written down here.
void ChatSubPrivate::send(const std::string& text)
{
    ChatLogic& chat = ChatLogic::ins();
    const PlayerInfo& player = PlayerInfoLogic::ins().playerInfo;
    chat.reqSendChatMsg(ChatLogic::TO_LORD, text, partner);
    // sendername holds the partner although the player wrote the line, as fillList takes a
    // conversation's sendername for the partner. The real writer goes into sendFrom.
    chat.addMsg(ChatLine::PRIVATE, {.sendername = partner,
                                    .septName = player.familyName,
                                    .msg = text,
                                    .sendTime = LocalLogic::ins().serverTime,
                                    .sendFrom = player.nickName});
    list->refresh();
}
