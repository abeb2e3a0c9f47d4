#pragma once

#include "server/features/alliances/Alliance.h"
#include "server/game/Call.h"

namespace practice
{

/// The alliance of the lord who asks, or the refusal.
Alliance& ownAlliance(const Call& call, Refusal withoutAlliance);

/// The same for what only officers do: vice hosts and the host, or the host alone.
Alliance& ledAlliance(const Call& call, Refusal withoutAlliance, Member::Role role, Refusal withoutRole);

/// Whether the Embassy of one of the lord's cities has that level.
bool hasEmbassy(const Lord& lord, int level);

/// Lets a lord in, whose other applications and invitations are void then.
void join(World& world, Alliance& alliance, Lord& lord);

/// Gives a lord that role, as a member or not yet. There is always one host.
void appoint(World& world, Alliance& alliance, Lord& lord, Member::Role role);

/// Gives a member another role, whoever has it already. A new host answers the players who wait
/// for the alliance.
void setRole(World& world, Alliance& alliance, Member& member, Member::Role role);

/// Lets a lord go. If that was the host, another officer leads on, and without members the alliance ends.
void remove(World& world, Alliance& alliance, const Lord& lord);

/// The alliance is no more.
void dissolve(World& world, int zone, int id);

/// When somebody answers what they are asked now: neighbours after a while, 0 for players and for neighbours
/// who are away.
std::int64_t answerTimeOf(const World& world, const Lord& lord);
std::int64_t answerTimeOf(const World& world, const Alliance& alliance); ///< 0 when a player leads it.

/// Whether a lord hasn't been there for so long.
bool isAway(const World& world, const Lord& lord, std::int64_t seconds);

/// Those whose answer is due.
std::vector<int> dueNow(const std::vector<Petition>& petitions, std::int64_t now);

/// Who acts for an alliance of neighbours: an officer who has been there lately, or else the host.
const Lord& speakerOf(World& world, const Alliance& alliance);

} // namespace practice
