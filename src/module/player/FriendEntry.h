#pragma once

#include "net/protocol/Record.h"

#include <string>

/// The two lists of other lords that a player keeps.
enum class FriendList
{
    friends = 1,
    blacklist = 3
};

/// A lord on one of them.
struct FriendEntry
{
    FriendEntry(const Record& friendInfo, FriendList itsList)
        : list(itsList), playerName(friendInfo.getText("playerName")),
          allianceName(friendInfo.getText("allianceName")), level(friendInfo.getInt("level")),
          headId(friendInfo.getInt("headId")), isFemale(friendInfo.getInt("sex") == 1),
          isOnline(friendInfo.getInt("online") != 0)
    {
    }

    FriendList list;
    std::string playerName;
    std::string allianceName;
    int level; ///< Counted from one.
    int headId;
    bool isFemale;
    bool isOnline;
};

/// Somebody has come onto a list, or left it.
struct FriendChange
{
    std::string playerName;
    FriendList list = FriendList::friends;
    bool isAdded = true;
};
