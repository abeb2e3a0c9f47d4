#pragma once

#include "server/Feature.h"

namespace practice
{

/// Players are there as long as their game is connected. Neighbours come and go by the hour, and some have
/// stopped coming.
bool isOnline(const World& world, const Lord& lord);

/// When a lord has signed in last.
std::int64_t lastLoginOf(const World& world, const Lord& lord);

/// Remembers when players have signed in.
Feature presence();

} // namespace practice
