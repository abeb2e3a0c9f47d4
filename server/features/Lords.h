#pragma once

#include "server/Feature.h"

namespace practice
{

/// A lord's place among all of the zone, neighbours too, from 1.
int rankByPrestige(const World& world, const Lord& lord);

/// Prestige decides a lord's level. Buildings, victories and quests bring it.
void earnPrestige(World& world, Lord& lord, int amount);

/// Who a lord is and what they own.
Feature lords();

} // namespace practice
