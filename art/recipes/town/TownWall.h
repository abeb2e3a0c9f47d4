#pragma once

#include "art/paint/Shape.h"

/// Where the wall of the town stands on its map. Braziers and flags, which the program adds, have a
/// tower under each.
namespace art::townwall
{

inline constexpr Point leftCorner{80, 648};
inline constexpr Point backCorner{586, 373};
inline constexpr Point frontCorner{769, 1044};
inline constexpr Point rightCorner{1196, 842};
inline constexpr double height = 44;

} // namespace art::townwall
