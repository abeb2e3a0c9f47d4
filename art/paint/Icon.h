#pragma once

#include "art/paint/Canvas.h"

namespace art
{

struct IconStyle
{
    /// What it is made of, apart from the parts that have a material of their own.
    Tones tones = iconTones("gold");
    /// Buckles, guards, ribbons, the stones of rings.
    Tones trim = iconTones("gold");
    double outline = 1.4;
    /// How wide the lit edge is, in points.
    double bevel = 1.8;
    double turnDegrees = 0;
    bool mirrored = false;
    /// Writes each part's number on it, for whoever adds a drawing to the list of materials.
    bool numbered = false;
};

/// The bare silhouette of a drawing from the icon set.
Mask iconMask(const std::string& name, int pixels, double turnDegrees = 0, bool mirrored = false);

/// A drawing from the icon set as a thing that one could take: each of its parts has a material, a
/// surface and a shine, with light from the upper left and a dark outline. `size` is the side of
/// the square it fills, in points.
Canvas icon(const std::string& name, double size, double scale, const IconStyle& style = {});

/// Any silhouette in three tones, with a lit edge; the mask has `oversampling` times the pixels of the
/// result.
Canvas embossed(const Mask& silhouette, double scale, int oversampling, const IconStyle& style);

} // namespace art
