#pragma once

#include <algorithm>
#include <array>

/// What a player must have paid for each VIP level, in cents.
inline constexpr std::array vipLevelCents{0, 1000, 10000, 30000, 80000, 180000, 350000};

constexpr int vipLevelOf(int paidCents)
{
    const auto above = std::ranges::upper_bound(vipLevelCents, std::max(paidCents, 0));
    return static_cast<int>(above - vipLevelCents.begin()) - 1;
}
