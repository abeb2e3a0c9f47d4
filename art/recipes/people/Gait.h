#pragma once

#include "art/recipes/models/PaintedLimb.h"

/// How a horse gallops. A stride runs from phase 0 to 1; lengths are those of the painted knight's horse.
namespace art::gait
{

inline constexpr Point middleOfHorse{110, 400};

/// Up and down once in a stride.
double wave(double phase);

Point turned(Point place, Point round, double degrees);
Bone turned(const Bone& bone, Point round, double degrees);

/// The joints of all four legs, each from shoulder or hip to the hoof's tip. The hind ones land first.
struct Legs
{
    explicit Legs(double phase);

    static constexpr Point farHip{16, -6};
    std::vector<Point> fore;
    std::vector<Point> hind;
    std::vector<Point> farFore;
    std::vector<Point> farHind;
};

/// The body rocks and leaps.
class Body
{
public:
    explicit Body(double phase);

    /// Where a place on the horse is, seen from the ground below it.
    Point carried(Point place) const;

private:
    double pitch;
    double height = 0;
};

} // namespace art::gait
