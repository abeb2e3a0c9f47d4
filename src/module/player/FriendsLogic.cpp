#include "module/player/FriendsLogic.h"

#include "conf/LogicEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

namespace
{

/// What the server calls the changes: adding somebody has the number of the list, removing the next.
int changeType(FriendList list, bool isAdded)
{
    return static_cast<int>(list) + (isAdded ? 0 : 1);
}

std::vector<FriendEntry> onlineFirst(const std::vector<Record>& lords, FriendList list)
{
    std::vector<FriendEntry> entries;
    for (const Record& lord : lords)
    {
        entries.emplace_back(lord, list);
    }
    std::ranges::stable_partition(entries, &FriendEntry::isOnline);
    return entries;
}

} // namespace

void FriendsLogic::listen()
{
    addListener(ServerEventType::FRIENDS, this, &FriendsLogic::onLists);
    addListener(ServerEventType::OPERATORFRIENDS, this, &FriendsLogic::onChanged);
}

void FriendsLogic::forget()
{
    friends.clear();
    blacklist.clear();
}

void FriendsLogic::reqFriends()
{
    MessageSender::ins().sendFriends();
}

void FriendsLogic::add(const std::string& playerName, FriendList list)
{
    MessageSender::ins().sendOperatorFriend(playerName, changeType(list, true));
}

void FriendsLogic::remove(const std::string& playerName, FriendList list)
{
    MessageSender::ins().sendOperatorFriend(playerName, changeType(list, false));
}

const std::vector<FriendEntry>& FriendsLogic::lords(FriendList list) const
{
    return list == FriendList::friends ? friends : blacklist;
}

void FriendsLogic::onLists(const Message& reply)
{
    if (reply.isSuccess())
    {
        friends = onlineFirst(reply.getList("friendArr"), FriendList::friends);
        blacklist = onlineFirst(reply.getList("blackArr"), FriendList::blacklist);
        sendEvent(LogicEventType::FRIENDS);
    }
}

void FriendsLogic::onChanged(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const int type = reply.getInt("operatorType");
    const FriendList list =
        type < changeType(FriendList::blacklist, true) ? FriendList::friends : FriendList::blacklist;
    const bool isAdded = type == changeType(list, true);
    sendEvent(LogicEventType::FRIEND_CHANGED, FriendChange{reply.getText("operatorName"), list, isAdded});
    reqFriends();
}
