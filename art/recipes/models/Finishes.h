#pragma once

#include "art/paint/Canvas.h"

#include <string>

namespace art
{

/// A place or a way in a model: forward, to its right and up, in points.
using Spot = cv::Vec3d;

/// What a solid is made of.
struct Finish
{
    Tones tones;
    /// 0 is dull, 1 is polished.
    double shine = 0;
    /// Brightness that a spot on the solid adds, for grain and dents. Takes the spot along the
    /// solid, across and through it.
    double (*texture)(Spot) = nullptr;
};

/// By name: wood, iron, steel, mail, leather, skin, red, linen …
const Finish& finish(const std::string& name);

} // namespace art
