#pragma once

#include "server/features/alliances/Alliance.h"

namespace practice
{

/// Oakshield shows what is rare elsewhere: lords who want to come in, alliances that want to be friends,
/// friends, an enemy, and every kind of news.
void enrichOakshield(World& world, int zone);

} // namespace practice
