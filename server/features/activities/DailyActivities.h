#pragma once

#include "server/Feature.h"

namespace practice
{

/// Gives or takes as many points as the lord needs to have these today.
void setActivityPoints(World& world, Lord& lord, int points);

/// The day's deeds earn points, and every 20 of them a reward.
Feature dailyPoints();

} // namespace practice
