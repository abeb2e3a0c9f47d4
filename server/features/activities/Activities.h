#pragma once

#include "server/Feature.h"

namespace practice
{

// What the game reads when it asks for a gift twice, or too early.
constexpr Refusal alreadyReceived{1300016};
constexpr Refusal nothingToReceive{1300017};

/// Tells the lord's game which gifts there are for playing: it shows an icon for each.
void showIcons(World& world, const Lord& lord);

/// Which gifts for playing there are.
Feature activities();

} // namespace practice
