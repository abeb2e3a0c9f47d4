#pragma once

#include "art/paint/Canvas.h"

/// What all cells of the world map have in common, so that they join on all four sides.
namespace art
{

inline constexpr double cellWidth = 130;
inline constexpr double cellHeight = 88;

/// Grass that continues from each border at the opposite one.
const Texture& cellGrass(double scale);

/// Small trees that stand across the borders, or grass would run between the cells in lines. The bits of the
/// sides that have them are 1 above, 2 right, 4 below, 8 left.
const Canvas& cellHedges(double scale, unsigned sides = 15);

} // namespace art
