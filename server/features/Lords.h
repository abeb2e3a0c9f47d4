#pragma once

#include "server/Feature.h"

namespace practice
{

/// What a lord is told right after the login.
void greet(World& world, const Lord& lord);

/// Prestige decides a lord's level.
void earnPrestige(World& world, Lord& lord, int amount);

/// Who a lord is and what they own.
Feature lords();

} // namespace practice
