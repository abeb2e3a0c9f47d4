#pragma once

#include "net/protocol/Record.h"
#include "server/battle/Battle.h"

#include <vector>

/// Battles as messages and reports tell them.
namespace practice::battle
{

/// The counts by kind. Savages have no carriers and scouts, so their lists begin with their first soldier.
std::vector<int> listTroops(const Troops& troops, bool isWild = false);

/// The blows as records "WarStep".
std::vector<Record> warSteps(const Outcome& outcome);

} // namespace practice::battle
