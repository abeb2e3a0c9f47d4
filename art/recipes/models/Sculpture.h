#pragma once

#include "art/recipes/models/ModelView.h"

namespace art
{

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

    /// Where everything that is added from now on has its foot.
    void place(Spot where) { origin = where; }

    void drawOn(Canvas& canvas, const ModelView& view) const { view.draw(canvas, solids); }

private:
    void add(Spot centre, Spot along, Spot up, double reach, const Finish& made,
             std::function<double(Spot)> distance);

    std::vector<Solid> solids;
    Spot origin{0, 0, 0};
};

/// Where a limb of two equal bones bends when its ends are given.
Spot jointOf(Spot from, Spot to, double bone, Spot towards);

} // namespace art
