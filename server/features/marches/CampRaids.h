#pragma once

#include "server/features/marches/Missions.h"

namespace practice
{

/// Fights the savages of a camp for what they guard.
Next raidCamp(Arrival& arrival);

} // namespace practice
