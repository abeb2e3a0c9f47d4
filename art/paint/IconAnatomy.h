#pragma once

#include "art/paint/Canvas.h"

#include <string>
#include <vector>

namespace art
{

/// A piece of a drawing: an island of ink, or a gap that ink encloses.
struct IconPart
{
    cv::Rect box;
    bool isGap = false;
    /// From the largest island or gap, which is 1.
    int rank = 0;
    /// "own" and "trim" are what the style says; open gaps have none.
    std::string material;

    /// 1 and on for islands, a and on for gaps.
    std::string number() const;
    bool isOpen() const { return material.empty(); }
};

/// A drawing from the icon set, taken apart.
struct IconAnatomy
{
    explicit IconAnatomy(const Mask& drawing);

    /// Reads words like "gold:2,5-7 glass:a" and leaves the others.
    void assignMaterials(const std::string& materials);

    const IconPart& partAt(int y, int x) const { return parts[static_cast<std::size_t>(owners(y, x))]; }

    /// The part that each pixel belongs to.
    cv::Mat1i owners;
    /// The first one is the empty ground.
    std::vector<IconPart> parts{1};

private:
    void addParts(const cv::Mat1b& pixels, bool areGaps);
};

} // namespace art
