#pragma once

#include "server/features/alliances/Alliance.h"
#include "server/game/Call.h"

namespace practice
{

// Friendship needs two; enmity comes at once. Both alliances know of either.
void proposeFriendship(Call& call);
void answerProposal(Call& call);
void declareEnmity(Call& call);
void endRelation(Call& call);
void showRelations(Call& call);

/// What keeps two lords from robbing each other.
enum class Bond
{
    none,
    membership, ///< Of the same alliance.
    friendship  ///< Of their alliances.
};
Bond bondBetween(World& world, const Lord& one, const Lord& other);

/// An enmity begins with a war. Nobody leaves an alliance that is at war.
bool isAtWar(const World& world, const Alliance& alliance);

/// Enemies have met on the battlefield: both journals tell where.
void rememberBattle(World& world, const Lord& attacker, const Lord& defender, int cell);

/// Neighbours answer proposals that are due.
void answerAlliances(World& world, int zone, Alliance& alliance);

/// Before an alliance goes, it leaves the lists of all others.
void endAllRelations(World& world, int zone, Alliance& alliance);

/// As records "alliance_info".
std::vector<Record> describeFriends(World& world, int zone, const Alliance& alliance);
std::vector<Record> describeEnemies(World& world, int zone, const Alliance& alliance);

} // namespace practice
