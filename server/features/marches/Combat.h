#pragma once

#include "server/features/marches/Missions.h"

namespace practice
{

/// An army as it fights, under its hero.
battle::Army musterArmy(Arrival& arrival);

/// The same for the same march, whenever the server looks at it.
std::uint32_t luckOf(const March& march);

/// What a battle does to those who came: the dead are gone, and the hero learns, or is captured with a lost
/// battle.
void endBattle(Arrival& arrival, const battle::Outcome& outcome);

/// The same for a hero alone.
void endBattle(const City& city, Hero& leader, const battle::Losses& enemy, bool hasLost);

/// Survivors go home.
Next leaveBattle(const March& march);

int loadOf(const Arrival& arrival);

} // namespace practice
