#pragma once

#include "server/Call.h"

namespace practice
{

/// From 2, uncommon, to 8, mythic.
struct Grades
{
    int least;
    int best;
};

/// Somebody looking for a lord.
Hero newHero(World& world, Grades grades, int level);

/// Somebody who serves a city. A config id of 0 leaves it to luck who comes.
Hero newHero(World& world, int cityId, int configId = 0);

/// The heroes, and what they are fed and taught.
Answers heroAnswers();

} // namespace practice
