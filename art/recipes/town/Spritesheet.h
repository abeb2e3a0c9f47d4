#pragma once

#include "art/paint/Canvas.h"

#include <filesystem>

namespace art
{

/// An animation that lies as a grid of frames in one picture, described by the init.lua beside it.
class Spritesheet
{
public:
    /// `folder` below the unpacked sources; "walk_se" is the animation "walk" seen from one side.
    Spritesheet(const std::string& folder, const std::string& animation);

    int frameCount() const { return frames; }
    /// In the largest size that there is; a point is a pixel of the smallest one.
    Canvas frame(int index) const;
    /// What bears a side's colour in that frame, from 0 to 1.
    Mask sideColour(int index) const;
    /// Where the feet are in each frame, in points.
    Point feet() const { return hotspot; }

private:
    cv::Rect cell(int index, cv::Size sheet) const;

    std::filesystem::path file;
    double scale = 1;
    int frames = 1;
    int columns = 1;
    int rows = 1;
    Point hotspot;
};

} // namespace art
