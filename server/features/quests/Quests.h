#pragma once

#include "server/Feature.h"

namespace practice
{

/// Brings a lord to a routine quest, with all behind them that comes before it and nothing else. A daily or
/// alliance quest waits to be accepted again.
void bringToQuest(World& world, Lord& lord, int quest);

/// The quests that wait for a lord, and their rewards.
Feature quests();

} // namespace practice
