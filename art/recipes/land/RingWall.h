#pragma once

#include "art/recipes/land/Masonry.h"

namespace art
{

/// A wall with four towers on a diamond that is twice as wide as high. What it surrounds is drawn
/// between its far and its near side.
struct RingWall
{
    Point middle;
    double radius;
    double height;
    double towerHeight;

    void drawFarSide(Canvas& canvas) const;
    void drawNearSide(Canvas& canvas) const;
    /// The lowest place at a column where something still stands inside.
    double groundAt(double x) const;
};

} // namespace art
