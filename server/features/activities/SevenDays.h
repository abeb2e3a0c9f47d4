#pragma once

#include "server/Feature.h"

namespace practice
{

bool hasAllSevenGifts(const Lord& lord);

/// How many days the lord has been here.
void setSevenDays(World& world, Lord& lord, int day);

/// A gift for each of a lord's first seven days. Nobody has to come on the day itself.
Feature sevenDays();

} // namespace practice
