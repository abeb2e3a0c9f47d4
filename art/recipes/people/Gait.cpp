/*
 * Works out how a horse moves at a phase, where each whole number begins the same stride again.
 * `Legs` interpolates the angles of each leg and chains its bones into joints. `Body` tilts the
 * horse and raises it by the depth of its hooves, for which it builds the legs itself. y grows
 * downwards throughout, so the lowest hoof has the greatest y.
 */
#include "art/recipes/people/Gait.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace art::gait
{
namespace
{

/// Where the bones of a leg point at a moment of its stride: degrees from straight down, positive to the
/// front. A hoof lands at 0 and leaves the ground at 0.25.
struct Step
{
    // Steps must be in rising order, begin with 0 and stay below 1; `degreesAt` relies on all
    // three.
    double when;
    // Each bone has its own angle to the vertical, not to the bone above, so changing one doesn't
    // turn those below it.
    std::array<double, 4> degrees;
};

struct Leg
{
    Point root;
    std::array<double, 4> lengths;
    std::vector<Step> stride;
};

const Leg foreleg{{262, 400},
                  {71, 120, 86, 58},
                  {{0, {23, 36, 36, 62}},
                   {0.12, {17, 4, 2, 58}},
                   {0.25, {11, -28, -34, 0}},
                   {0.36, {12, -22, -84, -120}},
                   {0.5, {20, 18, -98, -140}},
                   {0.65, {27, 56, -50, -96}},
                   {0.8, {30, 70, 22, -10}},
                   {0.91, {27, 54, 50, 36}}}};
const Leg hindleg{{-39, 359},
                  {118, 136, 104, 56},
                  {{0, {48, 0, 34, 62}},
                   {0.12, {32, -34, 6, 52}},
                   {0.25, {9, -50, -36, -20}},
                   {0.36, {11, -72, -52, -84}},
                   {0.5, {33, -76, -14, -80}},
                   {0.68, {56, -52, 16, -40}},
                   {0.84, {62, -20, 40, 14}}}};

/// Smoothly through all steps.
std::array<double, 4> degreesAt(const std::vector<Step>& stride, double phase)
{
    // Works for negative phases too, which the delays in `Legs` produce: -0.38 becomes 0.62.
    const double now = phase - std::floor(phase);
    const std::size_t count = stride.size();
    // At least 1, because the first step is at 0 and `now` is never below it. Past the last step
    // it equals `count`, and the remainders below lead back to the first.
    const auto next = static_cast<std::size_t>(
        std::ranges::find_if(stride, [now](const Step& step) { return step.when > now; }) - stride.begin());
    const auto& [from, start] = stride[next - 1];
    const auto& [to, end] = stride[next % count];
    const auto& before = stride[(next + count - 2) % count].degrees;
    const auto& after = stride[(next + 1) % count].degrees;
    // Across the end of the stride the next step lies one stride later. For the foreleg at 0.955
    // that is 0.045 / (0 + 1 - 0.91) = 0.5.
    const double share = (now - from) / (to + (next == count ? 1 : 0) - from);
    std::array<double, 4> result{};
    for (std::size_t bone = 0; bone < result.size(); ++bone)
    {
        const double first = before[bone];
        const double second = start[bone];
        const double third = end[bone];
        const double last = after[bone];
        // A Catmull-Rom spline: it passes through `second` and `third`, and the outer two set the
        // slopes. 10, 20, 40, 50 give 30 at share 0.5.
        result[bone] = second + 0.5 * share *
                                    (third - first +
                                     share * (2 * first - 5 * second + 4 * third - last +
                                              share * (3 * (second - third) + last - first)));
    }
    return result;
}

/// The joints from shoulder or hip to the hoof's tip.
std::vector<Point> jointsOf(const Leg& leg, double phase, Point shift)
{
    const std::array<double, 4> degrees = degreesAt(leg.stride, phase);
    std::vector<Point> joints{{leg.root.x + shift.x, leg.root.y + shift.y}};
    for (std::size_t bone = 0; bone < degrees.size(); ++bone)
    {
        const double angle = degrees[bone] / 360 * fullTurn;
        const Point last = joints.back();
        joints.push_back(
            {last.x + std::sin(angle) * leg.lengths[bone], last.y + std::cos(angle) * leg.lengths[bone]});
    }
    return joints;
}

double pitchAt(double phase)
{
    return -3.5 * wave(phase + 0.22);
}

/// How deep the lowest hoof reaches.
double depthAt(double phase)
{
    const Legs legs(phase);
    double lowest = 0;
    for (const auto& leg : {legs.fore, legs.hind, legs.farFore, legs.farHind})
    {
        // Tilted just as `Body` does it, since the pitch changes which hoof is lowest.
        lowest = std::max(lowest, turned(leg.back(), middleOfHorse, pitchAt(phase)).y);
    }
    return lowest;
}

} // namespace

double wave(double phase)
{
    return std::sin(phase * fullTurn);
}

// With y downwards, positive degrees turn clockwise: (1, 0) by 90 degrees becomes (0, 1), so the
// front sinks.
Point turned(Point place, Point round, double degrees)
{
    const double angle = degrees / 360 * fullTurn;
    const Point way{place.x - round.x, place.y - round.y};
    return {round.x + way.x * std::cos(angle) - way.y * std::sin(angle),
            round.y + way.x * std::sin(angle) + way.y * std::cos(angle)};
}

Bone turned(const Bone& bone, Point round, double degrees)
{
    return {turned(bone.from, round, degrees), turned(bone.to, round, degrees)};
}

// The delays set the order of landing: hind at 0, far hind at 0.12, fore at 0.38, far fore at 0.5.
// The last one leaves the ground at 0.75.
Legs::Legs(double phase)
    : fore(jointsOf(foreleg, phase - 0.38, {0, 0})), hind(jointsOf(hindleg, phase, {0, 0})),
      farFore(jointsOf(foreleg, phase - 0.5, {-4, -6})), farHind(jointsOf(hindleg, phase - 0.12, farHip))
{
}

Body::Body(double phase) : pitch(pitchAt(phase))
{
    // A heavy body doesn't follow each hoof.
    constexpr std::array moments{-0.12, -0.06, 0.0, 0.06, 0.12};
    // The mean of five depths around the phase smooths the rise and fall.
    for (const double moment : moments)
    {
        height += depthAt(phase + moment) / moments.size();
    }
    // After the forelegs have pushed off, no hoof touches the ground.
    const double leap = std::max(0.0, std::cos((phase - 0.86) * fullTurn));
    // Highest at 0.86 with 34. Cutting off negative values first prevents a second leap half a
    // stride later, which squaring would create.
    height += 34 * leap * leap;
}

Point Body::carried(Point place) const
{
    // Turned before it is raised, because the centre of the turn belongs to the horse that hasn't
    // been raised yet.
    const Point level = turned(place, middleOfHorse, pitch);
    return {level.x, level.y - height};
}

} // namespace art::gait
