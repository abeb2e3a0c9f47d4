#pragma once

#include "server/World.h"

#include <string>
#include <vector>

namespace practice
{

struct Prize
{
    int type = 0; ///< A GameDefine::AwardType.
    int id = 0;
    int count = 0;
};

/// What somebody finds in a chest; nothing when the item is no chest.
std::vector<Prize> drawPrizes(World& world, int chest);

/// Hands a prize to a lord. Resources go to the main city.
void grant(World& world, Lord& lord, const Prize& prize);

/// With its name, as the record "prizeitem".
Record describe(const Prize& prize);

} // namespace practice
