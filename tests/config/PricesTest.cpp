/*
 * Checks that prices at the largest int still exceed those at low levels, which fails if the
 * arithmetic wraps round.
 */
#include "config/HeroTraining.h"
#include "config/WorkshopConfig.h"

#include <gtest/gtest.h>

#include <limits>

TEST(Prices, riseWithAnyLevelThatAServerNames)
{
    constexpr int top = std::numeric_limits<int>::max();
    const HeroTraining& training = HeroTraining::choices.front();
    EXPECT_GT(training.coins(top), training.coins(150));
    EXPECT_GT(WorkshopConfig::enhancingCost(top), WorkshopConfig::enhancingCost(10));
}
