#pragma once

#include "server/world/World.h"

namespace practice
{

/// Congratulates a lord who has risen, once for all levels at a time.
void celebrateLevel(World& world, Lord& lord);

} // namespace practice
