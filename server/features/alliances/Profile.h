#pragma once

#include "server/features/alliances/Alliance.h"
#include "server/game/Call.h"

namespace practice
{

// What anybody may know about an alliance.
void listAlliances(Call& call);
void showProfile(Call& call);
void listMembers(Call& call);

/// As records "alliancemaster".
std::vector<Record> describeViceHosts(World& world, const Alliance& alliance);

/// As a record "alliancememberlist".
Record describeMembers(World& world, const Alliance& alliance);

} // namespace practice
