#pragma once

#include "server/Feature.h"

namespace practice
{

struct Friend
{
    std::string name;
    bool isBlocked = false;

    SAVED_FIELDS(Friend, name, isBlocked)
};

struct Friends
{
    std::vector<Friend> friends;

    SAVED_FIELDS(Friends, friends)
};

/// Whether somebody with that name is on the lord's blacklist.
bool hasBlocked(const Lord& lord, std::string_view name);

/// Friends and blocked players.
Feature friends();

} // namespace practice
