#pragma once

#include "art/paint/Canvas.h"

#include <array>
#include <functional>
#include <string>
#include <vector>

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

/// By name: wood, iron, steel, mail, leather, red, linen … The table stands in Sculpture.cpp.
const Finish& finish(const std::string& name);

/// How a model stands in a picture.
struct View
{
    Point foot;
    /// 45 degrees looks to the upper right, 135 to the upper left, 225 to the lower left.
    double heading = 45;
    double size = 1;
    bool isFlying = false;

    /// Where a spot of the model lies.
    Point project(Spot spot) const;
};

/// A small model of solid parts, seen at an angle and lit like the painted units beside it. It
/// looks right from every side and in every posture.
class Sculpture
{
public:
    /// A round bar whose thickness may change from end to end.
    struct Rod
    {
        Spot from;
        Spot to;
        double radius;
        double endRadius = -1;
        /// Below 1 it is pressed together along `through`.
        double flat = 1;
        Spot through{1, 0, 0};
        /// Whether its ends are cut off straight, as the hem of a coat.
        bool isCut = false;
    };
    void rod(const Rod& shape, const Finish& made);
    void log(Spot from, Spot to, double radius, const Finish& made);
    /// A squared bar; `up` tells where its height points.
    void beam(Spot from, Spot to, double width, double height, const Finish& made, Spot up = {0, 0, 1});
    void ball(Spot centre, Spot radii, const Finish& made);
    /// A hoop round an axle.
    void hoop(Spot centre, Spot axle, double radius, double thickness, double width, const Finish& made);
    /// A spoked wheel on an axle that points to the right, turned by an angle.
    void wheel(Spot centre, double radius, double turn);

    /// Everything that is added from now on turns round the upright axis through a place.
    void place(Spot where, double degrees);

    /// Draws the model with its foot on a place of the picture.
    void drawOn(Canvas& canvas, const View& view) const;

private:
    struct Solid
    {
        Spot centre;
        /// Ways along, across and through the solid, each of length 1.
        std::array<Spot, 3> axes;
        std::function<double(Spot)> distance;
        double reach;
        const Finish* made;
    };
    struct Rendering;

    void add(Spot centre, Spot along, Spot up, double reach, const Finish& made,
             std::function<double(Spot)> distance);
    Spot placed(Spot spot) const;
    Spot turned(Spot way) const;

    std::vector<Solid> solids;
    Spot origin{0, 0, 0};
    double cosine = 1;
    double sine = 0;
};

} // namespace art
