#pragma once

#include "server/game/Call.h"

namespace practice
{

// What an alliance is good at.
void showSkills(Call& call);
void spendSkillPoints(Call& call);

} // namespace practice
