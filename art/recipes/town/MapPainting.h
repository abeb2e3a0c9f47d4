#pragma once

#include "art/recipes/land/GroundPainter.h"
#include "art/tool/Recipe.h"
#include "src/module/building/Lots.h"

#include <span>

/// What the paintings under town and outer city have in common.
namespace art
{

inline constexpr double mapWidth = 1440;
inline constexpr double mapHeight = 1200;

/// Where the middle of its ground lies in the picture of a lot: a diamond of 110 by 60 points.
inline constexpr Point lotCentre{68, 94};

inline constexpr Colour wheat{0xD6B04E};
inline constexpr Colour leaves{0x7C9634};
inline constexpr Colour ploughed{0x96683E};
inline constexpr GroundPainter::Water seaWater{Colour(0x0C406B), Colour(0x3899A3), 30, true};
inline constexpr GroundPainter::Water riverWater{Colour(0x1A5C80), Colour(0x3D8C99), 9};

/// The middles of the grounds of some lots.
std::vector<Point> yardsOf(std::span<const Lots::Lot> lots);

/// What always stands on a map throws its shadow onto the painting.
void drawLastingShadows(Canvas& painting, const Mask& shadows, double softness);

/// The part of a large painting that a tile shows: x=… and y=… in its order say where it begins.
/// The painting is made once for all its tiles.
Canvas cutMapTile(const Order& order, Canvas (*paintWhole)(double scale));

} // namespace art
