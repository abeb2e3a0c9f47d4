#pragma once

#include "art/paint/Canvas.h"

#include <vector>

namespace art
{

/// The stone of a cliff: upright pillars, lit on their left and dark on their right, broken by mossy ledges.
class RockFace
{
public:
    RockFace(const Canvas& canvas, int seed);

    /// The colour of a pixel that lies some points below the upper edge; `down` is the share of the way to
    /// the foot.
    cv::Vec3f at(int column, int row, double below, double down) const;

private:
    struct Pillar
    {
        double left;
        double ledgeHeight;
        double shift;
    };
    double scale;
    std::vector<Pillar> pillars;
    std::vector<double> tones;
    Mask bend;
    Mask crumble;
    Mask moss;
    Mask grain;
};

} // namespace art
