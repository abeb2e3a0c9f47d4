#pragma once

#include "art/recipes/models/Finishes.h"

#include <array>
#include <cmath>
#include <functional>
#include <vector>

namespace art
{

/// A part of a model. Its distance is negative inside and is asked for along, across and through it.
struct Solid
{
    Spot centre;
    /// The ways along, across and through it, each of length 1.
    std::array<Spot, 3> axes;
    /// No part of it is farther from the centre.
    double reach;
    const Finish* made;
    std::function<double(Spot)> distance;
};

/// How a model stands in a picture.
struct ModelView
{
    Point foot;
    /// 45 degrees looks to the upper right, 135 to the upper left, 225 to the lower left.
    double heading = 45;
    double size = 1;
    /// Without a shadow.
    bool isFlying = false;

    /// Where a spot of the model lies.
    Point project(Spot spot) const;
    void draw(Canvas& canvas, const std::vector<Solid>& solids) const;
};

/// std::hypot guards against overflow, which costs more than everything else in a model.
inline double span(double one, double other, double third = 0)
{
    return std::sqrt(one * one + other * other + third * third);
}

inline double span(Spot way)
{
    return span(way[0], way[1], way[2]);
}

} // namespace art
