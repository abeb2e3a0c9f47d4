#pragma once

#include "server/world/World.h"

namespace practice
{

/// A lord's place in an alliance.
struct Membership
{
    std::string alliance; ///< Empty for lords who have none.
    int points = 0;       ///< That the lord has earned for alliances.

    SAVED_FIELDS(Membership, alliance, points)
};

} // namespace practice
