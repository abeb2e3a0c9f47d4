#pragma once

#include "server/Feature.h"

namespace practice
{

/// What a hero learns on the training ground.
struct Training
{
    int mode = 0; ///< A choice of the table HeroTraining, counted from 1, or its intense mode.
    std::int64_t start = 0;
    std::int64_t end = 0;
    std::int64_t intenseSince = 0; ///< 0: it never became faster.

    SAVED_FIELDS(Training, mode, start, end, intenseSince)
};

/// All zeros while the hero isn't in training.
Training trainingOf(const Lord& lord, int heroId);

/// Heroes learn while they train, for coins or for Q-Cash.
Feature heroTrainings();

} // namespace practice
