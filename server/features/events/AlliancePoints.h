#pragma once

#include "server/Feature.h"

namespace practice
{

/// Lords and alliances collect points all day long. When the day turns, the first three places win prizes.
Feature pointRace();

} // namespace practice
