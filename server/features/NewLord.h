#pragma once

#include "server/world/World.h"

namespace practice
{

/// The requests of players who have no lord yet.
bool isNewLordRequest(int code);
Message answerNewLord(World& world, int playerId, const Message& request);

/// Everybody may sign in as "oldtown" with any password, and finds a lord with a grown town.
inline constexpr std::string_view oldtownName = "oldtown";
constexpr int oldtownAccount = 1000;
Lord& findOldtown(World& world, int playerId);

} // namespace practice
