#pragma once

#include "server/Feature.h"

namespace practice
{

/// A lord's place among all of the zone, neighbours too, from 1.
int rankByPrestige(const World& world, const Lord& lord);

/// Prestige decides a lord's level.
void earnPrestige(World& world, Lord& lord, int amount);

/// Who a lord is and what they own.
Feature lords();

} // namespace practice
