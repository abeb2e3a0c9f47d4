#pragma once

#include <algorithm>
#include <array>
#include <string>

namespace practice
{

/// A cell is a thousand times x, and y. Both run from 1 to 999.
constexpr int cellAt(int x, int y)
{
    return x * 1000 + y;
}

constexpr bool isOnMap(int cell)
{
    return cell >= cellAt(1, 1) && cell <= cellAt(999, 999) && cell % 1000 != 0;
}

/// As players read it: "(512,498)".
inline std::string placeOf(int cell)
{
    return "(" + std::to_string(cell / 1000) + "," + std::to_string(cell % 1000) + ")";
}

constexpr int squaredDistance(int cell, int other)
{
    const int x = cell / 1000 - other / 1000;
    const int y = cell % 1000 - other % 1000;
    return x * x + y * y;
}

/// Some cells side by side, the borders included.
struct Area
{
    int left;
    int top;
    int right;
    int bottom;

    static constexpr Area around(int cell, int radius)
    {
        const int x = cell / 1000;
        const int y = cell % 1000;
        return {std::max(x - radius, 1), std::max(y - radius, 1), std::min(x + radius, 999),
                std::min(y + radius, 999)};
    }

    constexpr bool contains(int cell) const
    {
        return cell / 1000 >= left && cell / 1000 <= right && cell % 1000 >= top && cell % 1000 <= bottom;
    }
};

/// Around these cells the seven nations live, far from each other.
inline constexpr std::array capitals{cellAt(500, 500), cellAt(500, 160), cellAt(800, 320), cellAt(800, 680),
                                     cellAt(500, 840), cellAt(200, 680), cellAt(200, 320)};

} // namespace practice
