#include "module/chat/ChatLogic.h"

#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <array>
#include <utility>

namespace
{

constexpr std::size_t newestLines = 2;

/// Numbers that the server has no other meaning for stay as they are.
int channelOf(int serverType)
{
    constexpr std::array channels{std::pair(1, ChatLine::WORLD), std::pair(2, ChatLine::HERALD),
                                  std::pair(6, ChatLine::PRIVATE), std::pair(7, ChatLine::ALLIANCE)};
    const auto* const channel =
        std::ranges::find(channels, serverType, &std::pair<int, ChatLine::Channel>::first);
    return channel == channels.end() ? serverType : channel->second;
}

/// The oldest line makes room.
void push(std::vector<ChatLine>& lines, const ChatLine& line, std::size_t room = ChatLogic::MSG_LEN)
{
    if (lines.size() >= room)
    {
        lines.erase(lines.begin());
    }
    lines.push_back(line);
}

} // namespace

void ChatLogic::listen()
{
    addListener(ServerEventType::CHAT_MSG, this, &ChatLogic::onMessage);
}

/// The next player may also live in another world.
void ChatLogic::forget()
{
    worldMsgs.clear();
    allianceMsgs.clear();
    gmMsgs.clear();
    newestMsgs.clear();
    privateMsgs.clear();
    sendEvent(LogicEventType::CHAT_MSG_UPDATE); // The strip on the home screen is still there.
}

void ChatLogic::onMessage(const Message& push)
{
    const std::vector<Record>& msgs = push.getList("msgs");
    if (msgs.empty())
    {
        return;
    }
    const Record& said = msgs.front();
    const std::uint32_t clock = LocalLogic::ins().serverTime; // Some lines come before it is set.
    const ChatLine line{.type = channelOf(said.getInt("type")),
                        .sender = said.getInt("sender"),
                        .sendername = said.getText("sendername"),
                        .septName = push.getText("septName"),
                        .msg = said.getText("msg"),
                        .sendTime = clock != 0 ? clock : push.getInt("sendTime")};
    addMsg(line.type, line);
    sendEvent(LogicEventType::CHAT_MSG_UPDATE, line);
}

void ChatLogic::reqSendChatMsg(int type, const std::string& msg, const std::string& recvName)
{
    MessageSender::ins().GetChatSend(msg, type, recvName);
}

const std::vector<ChatLine>& ChatLogic::getMsg(int type) const
{
    switch (type)
    {
    case ChatLine::WORLD:
    case ChatLine::HERALD:
        return worldMsgs;
    case ChatLine::ALLIANCE:
        return allianceMsgs;
    case ChatLine::GM:
        return gmMsgs;
    default:
        return newestMsgs;
    }
}

void ChatLogic::addMsg(int type, const ChatLine& item)
{
    switch (type)
    {
    case ChatLine::WORLD:
    case ChatLine::HERALD:
        push(worldMsgs, item);
        break;
    case ChatLine::ALLIANCE:
        push(allianceMsgs, item);
        break;
    case ChatLine::PRIVATE:
        addPrivate(item);
        break;
    case ChatLine::GM:
        push(gmMsgs, item);
        return; // No screen shows it.
    default:
        return;
    }
    push(newestMsgs, item, newestLines);
}

/// When there are too many conversations, nobody new is heard.
void ChatLogic::addPrivate(const ChatLine& item)
{
    const auto known = std::ranges::find(privateMsgs, item.sendername, &Conversation::sendername);
    if (known != privateMsgs.end())
    {
        push(known->arr, item);
    }
    else if (privateMsgs.size() < MSG_LEN)
    {
        privateMsgs.push_back({item.sendername, item.septName, {item}});
    }
}

std::size_t ChatLogic::getIndexByName(const std::string& name)
{
    const auto known = std::ranges::find(privateMsgs, name, &Conversation::sendername);
    const auto index = static_cast<std::size_t>(known - privateMsgs.begin());
    if (known == privateMsgs.end())
    {
        privateMsgs.push_back({.sendername = name});
    }
    return index;
}

void ChatLogic::clearPrivate()
{
    privateMsgs.clear();
}
