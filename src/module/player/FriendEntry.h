#pragma once

#include "net/protocol/Record.h"

/// The two lists of other lords that a player keeps. Adding somebody has the list's number, removing the
/// next.
enum class FriendList
{
    friends = 1,
    blacklist = 3
};

/// A lord on one of them.
struct FriendEntry
{
    Record lord;
    FriendList list;
};
