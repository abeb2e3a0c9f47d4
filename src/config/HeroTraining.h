#pragma once

#include <array>
#include <cstdint>

/// What heroes can learn on the training ground. A choice's mode is its place in the list, counted from 1.
struct HeroTraining
{
    int hours;
    int premium; ///< Q-Cash; 0: it is paid with coins.
    int hourlyExperience;

    constexpr std::int64_t coins(int level) const
    {
        return premium > 0 ? 0 : hours * (12 + std::int64_t{8} * level);
    }

    static const std::array<HeroTraining, 4> choices;

    /// A training for coins that was switched to the faster rate.
    static constexpr int intenseMode = 5;
    static constexpr int intenseExperience = 270;

    /// Whether it can still be switched.
    static constexpr bool isForCoins(int mode) { return mode == 1 || mode == 2; }
};

inline constexpr std::array<HeroTraining, 4> HeroTraining::choices{
    {{2, 0, 180}, {8, 0, 180}, {24, 24, 360}, {36, 36, 360}}};
