#pragma once

#include "server/features/marches/Missions.h"

namespace practice
{

/// Looks into another lord's city, unless its own scouts are quicker.
Next spy(Arrival& arrival);

} // namespace practice
