#pragma once

#include "server/world/Cells.h"

#include <map>
#include <string_view>

namespace practice
{

constexpr int campLevels = 15;

/// The levels of all camps in a part of the world, by their cells. Like the land they follow from zone and
/// cell: they stand where their pictures belong, and the hard ones far from people.
std::map<int, int> campsIn(int zone, const Area& area);

/// The level of the camp in a cell, 0 where there is none.
int campAt(int zone, int cell);

/// What the savages call it. The games know these names, slips of the pen included.
std::string_view campName(int level);

} // namespace practice
