#pragma once

#include "art/paint/Canvas.h"

namespace art
{

struct IconStyle
{
    Tones tones = iconTones("gold");
    double outline = 1.4;
    /// How wide the lit edge is, in points.
    double bevel = 1.8;
    double turnDegrees = 0;
    bool mirrored = false;
};

/// The bare silhouette of a drawing from the icon set.
Mask iconMask(const std::string& name, int pixels, double turnDegrees = 0, bool mirrored = false);

/// A drawing from the icon set in three tones, with an edge lit from the upper left and a
/// dark outline. `size` is the side of the square it fills, in points.
Canvas icon(const std::string& name, double size, double scale, const IconStyle& style = {});

/// Any silhouette in the same style; the mask has `oversampling` times the pixels of the result.
Canvas embossed(const Mask& silhouette, double scale, int oversampling, const IconStyle& style);

} // namespace art
