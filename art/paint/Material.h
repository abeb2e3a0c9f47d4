#pragma once

#include "art/paint/Canvas.h"

namespace art
{

/// Smooth random values around 0. A cell is the distance between two bumps in pixels; every
/// further octave is half as wide and half as strong. The same seed gives the same picture
/// at every scale.
Mask noise(cv::Size size, double cellWidth, double cellHeight, int seed, int octaves = 3);

/// Surfaces that fill a canvas. All of them come in points, so they look alike at any scale.
class Material
{
public:
    explicit Material(const Canvas& canvas) : size(canvas.pixels.size()), scale(canvas.scale) {}

    /// Dark planks along the width.
    Texture wood(int seed = 3, double plankHeight = 46) const;
    /// Hammered iron, lit.
    Texture iron(int seed = 5) const;
    Texture parchment(int seed = 7) const;
    Texture leather(int seed = 9) const;
    /// Rough stone, lit.
    Texture stone(int seed = 11) const;
    Texture plain(Colour colour) const;
    /// From the upper to the lower edge.
    Texture vertical(const Ramp& ramp) const;
    /// From the upper left to the lower right corner.
    Texture slanting(const Ramp& ramp) const;
    /// From a centre outwards; `reach` is where the ramp ends, in points.
    Texture radial(Point centre, double reach, const Ramp& ramp) const;
    /// By name: wood, dark (a calm dark wood), iron, parchment, leather, stone.
    Texture named(const std::string& name, int seed = 3, double plankHeight = 46) const;

    Mask bumps(double cellPoints, int seed, int octaves = 3) const;

private:
    cv::Size size;
    double scale;
};

} // namespace art
