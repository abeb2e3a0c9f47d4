#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/player/FriendEntry.h"

#include <string>
#include <vector>

struct Message;

/// Keeps the player's friends and blacklist, with those who are online first.
class FriendsLogic : public Logic, public Singleton<FriendsLogic>
{
public:
    void listen() override;
    void forget() override;

    /// "logic_event_friends" tells when both lists have come.
    void reqFriends();

    // "logic_event_friend_changed" confirms it with a FriendChange; the new lists follow.
    void add(const std::string& playerName, FriendList list);
    void remove(const std::string& playerName, FriendList list);

    const std::vector<FriendEntry>& lords(FriendList list) const;

private:
    void onLists(const Message& reply);
    void onChanged(const Message& reply);

    std::vector<FriendEntry> friends;
    std::vector<FriendEntry> blacklist;
};
