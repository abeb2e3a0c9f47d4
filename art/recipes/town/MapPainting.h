#pragma once

#include "art/tool/Recipe.h"

#include <span>

/// What the paintings under town and outer city have in common.
namespace art
{

inline constexpr double mapWidth = 1440;
inline constexpr double mapHeight = 1200;

/// Where the middle of its ground lies in the picture of a lot: a diamond of 110 by 60 points.
inline constexpr Point lotCentre{68, 94};

/// The middles of the lots whose pictures begin at these corners.
std::vector<Point> yardsOf(std::span<const Point> corners);

/// What always stands on a map throws its shadow onto the painting.
void drawLastingShadows(Canvas& painting, const Mask& shadows, double softness);

/// The part of a large painting that a tile shows: x=… and y=… in its order say where it begins.
/// The painting is made once for all its tiles.
Canvas cutMapTile(const Order& order, Canvas (*paintWhole)(double scale));

} // namespace art
