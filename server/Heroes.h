#pragma once

#include "server/Call.h"

namespace practice
{

/// Somebody new who serves a city. A config id of 0 leaves it to luck who comes.
Hero newHero(World& world, int cityId, int configId = 0);

/// The heroes, the inn where they are hired, and what they are fed and taught.
Answers heroAnswers();

} // namespace practice
