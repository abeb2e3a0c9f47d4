#include "module/chat/ChatChannelView.h"

#include "conf/LogicEventType.h"
#include "module/chat/ChatInputBar.h"
#include "module/chat/ChatList.h"
#include "module/chat/ChatLogic.h"

#include <algorithm>

void ChatChannelView::initUI()
{
    View::initUI();
    list = &addChild<ChatList>(ChatList::Settings{.height = listHeight, .fill = [this] { fillList(); }});
    list->setY(listTop);
    list->refresh();
    addChild<ChatInputBar>(maxChars, [this](const std::string& typed) { send(typed); })
        .setY(static_cast<float>(stageH) - ChatInputBar::H);
}

void ChatChannelView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CHAT_MSG_UPDATE, this, &ChatChannelView::onSaid);
}

void ChatChannelView::onSaid()
{
    list->refresh();
}

/// The line appears when the server sends it to everybody.
void ChatChannelView::send(const std::string& typed) const
{
    const std::string text = typed.substr(std::min(typed.find_first_not_of(' '), typed.size()));
    if (!text.empty())
    {
        ChatLogic::ins().reqSendChatMsg(audience, text, "");
    }
}
