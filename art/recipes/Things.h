#pragma once

#include "art/paint/Canvas.h"

namespace art
{

struct ThingStyle
{
    /// What the parts are made of that the drawing's own list leaves open, and what its trimmings.
    std::string material = "gold";
    std::string trim = "gold";
    double outline = 1.6;
    double turnDegrees = 0;
    bool mirrored = false;
    /// Writes each part's number on it, for whoever adds a drawing to the list of materials.
    bool numbered = false;
};

/// A drawing from the icon set as a thing to own: each of its parts has a material, a surface
/// and a shine. `size` is the side of the square it fills, in points.
Canvas thing(const std::string& icon, double size, double scale, const ThingStyle& style);

} // namespace art
