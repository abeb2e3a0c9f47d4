#pragma once

/// Where buildings stand, by the server's numbers.
namespace Lots
{

inline constexpr int firstInTown = 1;
inline constexpr int lastInTown = 13;
inline constexpr int townHall = 30;
inline constexpr int wall = 31;
inline constexpr int firstOutside = 50;
inline constexpr int lastOutside = 65;
inline constexpr int last = 66;

constexpr bool isInTown(int lot)
{
    return lot >= firstInTown && lot <= lastInTown;
}

constexpr bool isOutside(int lot)
{
    return lot >= firstOutside && lot <= lastOutside;
}

} // namespace Lots
