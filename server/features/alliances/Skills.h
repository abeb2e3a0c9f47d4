#pragma once

#include "server/features/alliances/Alliance.h"
#include "server/game/Call.h"

namespace practice
{

/// What an alliance's points add to the soldiers of all members, in tenths of a percent.
int attackBonus(const Alliance& alliance);
int defenceBonus(const Alliance& alliance);

// What an alliance is good at.
void showSkills(Call& call);
void spendSkillPoints(Call& call);

} // namespace practice
