#pragma once

#include "server/Feature.h"

namespace practice
{

/// Of a lord in the middle of the rankings, for attack and for defence.
constexpr int middlingStrength = 60;

// Who serves a lord, and what they own. With neighbours it follows from their id and the clock, so that
// nobody has to remember it.
std::vector<Hero> heroesOf(const World& world, const Lord& lord);
std::vector<Equipment> equipmentOf(const World& world, const Lord& lord);

/// Neighbours become more famous, richer and stronger as time passes, some faster than others.
Feature careers();

} // namespace practice
