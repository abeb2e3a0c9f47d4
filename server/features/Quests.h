#pragma once

#include "server/Feature.h"

namespace practice
{

/// The quests that wait for a lord, and their rewards.
Feature quests();

} // namespace practice
