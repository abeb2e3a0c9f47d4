#pragma once

#include "server/Feature.h"

namespace practice
{

/// How far a lord has come in the force campaign.
struct Campaign
{
    int next = 1;              ///< The first common stronghold that isn't won yet, by its number.
    std::map<int, int> elite;  ///< How many elite ones are won on each map.
    std::map<int, int> fights; ///< Attacks of this day by the strongholds' ids; paid ones count backwards.
    std::int64_t day = 0;
    std::int64_t tokenTime = 0; ///< When the last token came back.

    SAVED_FIELDS(Campaign, next, elite, fights, day, tokenTime)
};

/// The force campaign: strongholds full of savages, one behind the other.
Feature campaign();

} // namespace practice
