#pragma once

#include "server/Feature.h"

namespace practice
{

/// Which of the three tribes a lord has conquered today.
struct Tribes
{
    std::int64_t day = 0;
    std::array<int, 3> conquests{};
    std::int64_t nextTime = 0; ///< When the next conquest may start.

    SAVED_FIELDS(Tribes, day, conquests, nextTime)
};

/// Three tribes that bow to a hero once a day.
Feature tribes();

} // namespace practice
