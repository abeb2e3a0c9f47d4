#pragma once

#include "server/features/alliances/Alliance.h"
#include "server/game/Call.h"

namespace practice
{

/// What a lord has to do with alliances, in whichever they are.
struct Membership
{
    int points = 0;          ///< That the lord has earned for them.
    bool wasInvited = false; ///< When the Embassy opened.

    SAVED_FIELDS(Membership, points, wasInvited)
};

/// From 1; it follows from the points.
int levelOf(const Alliance& alliance);

/// Where a level begins.
int pointsForLevel(int level);

/// How many members an alliance has room for.
int placesIn(const Alliance& alliance);
bool hasRoom(const Alliance& alliance);

/// Every level after the first brings some, for attack and defence.
constexpr int skillPointsPerLevel = 3;
int freeSkillPoints(const Alliance& alliance);

/// A member waves a flag for the alliance.
void waveFlag(World& world, Alliance& alliance, const Lord& lord, int flag);

/// The same for a player, who takes it out of the storage.
void giveFlag(Call& call, int flag, int points);

/// An item makes room for more members.
void enlargeAlliance(Call& call);

/// For the lord, and for their alliance if they have one.
void earnAlliancePoints(World& world, Lord& lord, int points);

} // namespace practice
