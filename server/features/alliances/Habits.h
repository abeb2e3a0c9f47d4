#pragma once

#include "server/features/alliances/Alliance.h"

namespace practice
{

/// What neighbours do by themselves: they wave flags, come and go, and want to join the alliances of players.
void followHabits(World& world, int zone);

/// When they do something next.
std::int64_t nextHabit(const World& world, int zone);

/// Two alliances invite a lord who has just opened an Embassy.
void welcomeNewLord(World& world, Lord& lord);

} // namespace practice
