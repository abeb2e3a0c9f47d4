#include "module/chat/ChatAllianceView.h"

#include "module/chat/ChatList.h"
#include "module/chat/ChatLogic.h"

namespace
{

constexpr int mostLetters = 74;

} // namespace

ChatAllianceView::ChatAllianceView() : ChatChannelView(ChatLogic::TO_ALLIANCE, mostLetters)
{
}

void ChatAllianceView::fillList()
{
    for (const ChatLine& line : ChatLogic::ins().getMsg(ChatLine::ALLIANCE))
    {
        list->addRow(
            {.icon = "chat_icon_alliance", .name = line.sendername, .time = line.sendTime, .msg = line.msg});
    }
}
