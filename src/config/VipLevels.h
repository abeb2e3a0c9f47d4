#pragma once

#include <algorithm>
#include <array>

/// What a VIP level costs and brings.
struct VipLevel
{
    int cents;      ///< That a player must have paid in all.
    int heroSeats;  ///< That the game promises; in truth everybody has enough.
    int transports; ///< That may run by themselves.
};

/// By the level; the first is that of everybody.
inline constexpr std::array vipLevels{
    VipLevel{0, 0, 1},     VipLevel{1000, 3, 1},   VipLevel{10000, 4, 2},  VipLevel{30000, 4, 3},
    VipLevel{80000, 5, 4}, VipLevel{180000, 5, 8}, VipLevel{350000, 6, 8},
};

constexpr int vipLevelOf(int paidCents)
{
    const auto above = std::ranges::upper_bound(vipLevels, std::max(paidCents, 0), {}, &VipLevel::cents);
    return static_cast<int>(above - vipLevels.begin()) - 1;
}
