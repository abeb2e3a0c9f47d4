#pragma once

#include "server/world/World.h"

namespace practice
{

/// The neighbours of a zone form alliances, once.
void foundAlliances(World& world, int zone);

} // namespace practice
