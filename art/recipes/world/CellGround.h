#pragma once

#include "art/paint/Canvas.h"

/// What all cells of the world map have in common, so that they join on all four sides.
namespace art
{

inline constexpr double cellWidth = 130;
inline constexpr double cellHeight = 88;

/// Grass that continues from each border at the opposite one.
const Texture& cellGrass(double scale);

/// Some small trees near the open sides of a cell, or grass would run between the cells in lines. Every seed
/// has its own, or the trees themselves would stand in lines. The bits of the sides are 1 above, 2 right,
/// 4 below, 8 left.
Canvas cellShrubs(double scale, int seed, unsigned sides = 15);

} // namespace art
