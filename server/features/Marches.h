#pragma once

#include "server/Feature.h"

namespace practice
{

/// Troops on their way home.
struct March
{
    std::string id;
    int target = 0; ///< The cell that they come from.
    std::vector<int> troops;
    std::int64_t startTime = 0;
    std::int64_t arrivalTime = 0;

    SAVED_FIELDS(March, id, target, troops, startTime, arrivalTime)
};

/// Those of a city.
struct Marches
{
    std::vector<March> marches;

    SAVED_FIELDS(Marches, marches)
};

/// Watching marches and hurrying them.
Feature marches();

} // namespace practice
