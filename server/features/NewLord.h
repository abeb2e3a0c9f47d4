#pragma once

#include "server/world/World.h"

namespace practice
{

/// The requests of players who have no lord yet.
bool isNewLordRequest(int code);
Message answerNewLord(World& world, int playerId, const Message& request);

/// Each player has an account, and a number of their own in each zone.
constexpr int accountOf(int playerId)
{
    return playerId / 1000;
}

} // namespace practice
