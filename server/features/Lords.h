#pragma once

#include "server/Feature.h"

namespace practice
{

/// Prestige decides a lord's level.
void earnPrestige(World& world, Lord& lord, int amount);

/// Who a lord is and what they own.
Feature lords();

} // namespace practice
