#pragma once

#include <algorithm>
#include <array>

/// What a VIP level costs and brings.
struct VipLevel
{
    int cents;      ///< That a player must have paid in all.
    int heroSeats;  ///< That the game promises; in truth everybody has enough.
    int transports; ///< That may run by themselves.
    int hero;       ///< The picture of the hero who comes with it. The page of the levels shows the same.
};

/// By the level; the first is that of everybody.
inline constexpr std::array vipLevels{
    VipLevel{0, 0, 1, 0},        VipLevel{1000, 3, 1, 204},  VipLevel{10000, 4, 2, 307},
    VipLevel{30000, 4, 3, 203},  VipLevel{80000, 5, 4, 205}, VipLevel{180000, 5, 8, 210},
    VipLevel{350000, 6, 8, 900},
};

constexpr int vipLevelOf(int paidCents)
{
    const auto above = std::ranges::upper_bound(vipLevels, std::max(paidCents, 0), {}, &VipLevel::cents);
    return static_cast<int>(above - vipLevels.begin()) - 1;
}
