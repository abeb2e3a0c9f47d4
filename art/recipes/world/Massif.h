#pragma once

#include "art/paint/Canvas.h"

#include <string_view>
#include <vector>

namespace art
{

/// Hills and mountains: land that is raised, worn by rain and seen from the south, high above it.
class Massif
{
public:
    /// A summit; where several stand close together, they make a ridge. The foot is a place of the
    /// picture, the height and the radius are points too.
    struct Peak
    {
        Point foot;
        double height;
        double radius;
    };

    Massif(double pictureWidth, double pictureHeight, double pixelsPerPoint, int landSeed);

    void raise(const std::vector<Peak>& peaks);
    /// Each drop of rain digs on its way down and leaves behind what it can't carry any further.
    void wear(double dropsPerPixel);
    /// Transparent where the land is flat. The cover is green (hills), grey (with snow on its summits),
    /// dry, snow or basalt.
    Canvas seen(std::string_view cover) const;

    struct Cover;

private:
    struct Slope
    {
        float height;
        float right;
        float down;
    };
    Slope slopeAt(float x, float y) const;
    void heap(float x, float y, float amount);
    void runDown(cv::RNG& random);
    Mask sunshine() const;
    Texture colours(const Cover& cover) const;
    Canvas drawn(const Cover& cover) const;

    double width;
    double height;
    double scale;
    int seed;
    /// The height of the land in its own pixels, not shortened by the view.
    Mask land;
};

} // namespace art
