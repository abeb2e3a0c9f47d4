/*
 * Turns simple shapes into solids, each with a function for the distance to its surface, negative
 * inside. The shapes measure in their own axes, which add() works out from a direction and an up;
 * at[0] runs along, at[1] across and at[2] through. Wheels and logs are put together from the
 * simpler shapes. Solids are collected in the order of the calls.
 */
#include "art/recipes/models/Sculpture.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

/// The distance to what lies inside of two surfaces, whose common edge is a little rounded.
double both(double one, double other)
{
    // Both surfaces are drawn in by the rounding and the result is let out again. Flat sides stay
    // where they are, but at the corner, where both are 0, the result is 0.49 - 0.35 = 0.14,
    // already outside.
    constexpr double rounding = 0.35;
    one += rounding;
    other += rounding;
    return std::min(std::max(one, other), 0.0) + span(std::max(one, 0.0), std::max(other, 0.0)) - rounding;
}

} // namespace

// The origin is added here, so a later place() leaves earlier parts alone. Only the address of the
// finish is kept, so the finish has to outlive the sculpture.
void Sculpture::add(Spot centre, Spot along, Spot up, double reach, const Finish& made,
                    std::function<double(Spot)> distance)
{
    const Spot first = cv::normalize(along);
    Spot second = up.cross(first);
    // With up along the part itself there is no direction across to be had from it, so y stands
    // in.
    if (span(second) < 0.01)
    {
        second = Spot(0, 1, 0).cross(first);
    }
    second = cv::normalize(second);
    solids.push_back({.centre = origin + centre,
                      .axes = {first, second, first.cross(second)},
                      .reach = reach,
                      .made = &made,
                      .distance = std::move(distance)});
}

void Sculpture::rod(const Rod& shape, const Finish& made)
{
    // Never 0, because the distance divides by it.
    const double half = std::max(0.01, span(shape.to - shape.from) / 2);
    const double endRadius = shape.endRadius < 0 ? shape.radius : shape.endRadius;
    add((shape.from + shape.to) / 2, shape.to - shape.from, shape.through,
        half + std::max(shape.radius, endRadius), made,
        [=](Spot at)
        {
            const double share = std::clamp(at[0] / half * 0.5 + 0.5, 0.0, 1.0);
            const double radius = shape.radius + (endRadius - shape.radius) * share;
            // Stretching the pressed direction makes the section round; multiplying by flat
            // afterwards brings the distance back to scale. With radius 7.6 and flat 0.68, a spot
            // 6.17 through gives 9.07 - 7.6 = 1.47, times 0.68 is 1.
            const double across = span(at[1], at[2] / shape.flat);
            const double beyond = std::abs(at[0]) - half;
            if (shape.isCut)
            {
                return both((across - radius) * shape.flat, beyond);
            }
            return (span(std::max(0.0, beyond), across) - radius) * shape.flat;
        });
}

void Sculpture::log(Spot from, Spot to, double radius, const Finish& made)
{
    rod({.from = from, .to = to, .radius = radius, .isCut = true}, made);
}

void Sculpture::beam(Spot from, Spot to, double width, double height, const Finish& made, Spot up)
{
    const Spot half{span(to - from) / 2, width / 2, height / 2};
    // At most a fifth of the thinner side, so that thin beams keep flat faces.
    const double rounding = std::min({0.5, width * 0.2, height * 0.2});
    add((from + to) / 2, to - from, up, span(half), made,
        [=](Spot at)
        {
            const Spot beyond{std::abs(at[0]) - half[0] + rounding, std::abs(at[1]) - half[1] + rounding,
                              std::abs(at[2]) - half[2] + rounding};
            return std::min(std::max({beyond[0], beyond[1], beyond[2]}), 0.0) +
                   span(std::max(beyond[0], 0.0), std::max(beyond[1], 0.0), std::max(beyond[2], 0.0)) -
                   rounding;
        });
}

void Sculpture::ball(Spot centre, Spot radii, const Finish& made)
{
    add(centre, {1, 0, 0}, {0, 0, 1}, std::max({radii[0], radii[1], radii[2]}), made,
        [=](Spot at)
        {
            // An estimate: inner is 1 on the surface, and the slope turns its excess into a
            // length. For a radius of 5 and a spot 6 away this is 1.2 * 0.2 / 0.24 = 1.
            const double inner = span(at[0] / radii[0], at[1] / radii[1], at[2] / radii[2]);
            const double slope = span(at[0] / (radii[0] * radii[0]), at[1] / (radii[1] * radii[1]),
                                      at[2] / (radii[2] * radii[2]));
            // In the very centre the slope is 0 and can't be divided by.
            return slope < 1e-6 ? -radii[0] : inner * (inner - 1) / slope;
        });
}

void Sculpture::hoop(Spot centre, Spot axle, double radius, double thickness, double width,
                     const Finish& made)
{
    add(centre, axle, {0, 0, 1}, span(radius + thickness, width), made,
        [=](Spot at)
        { return both(std::abs(span(at[1], at[2]) - radius) - thickness / 2, std::abs(at[0]) - width / 2); });
}

void Sculpture::wheel(Spot centre, double radius, double turn)
{
    const Spot axle{0, 1, 0};
    const double width = radius * 0.2;
    hoop(centre, axle, radius * 0.86, radius * 0.2, width, finish("wood"));
    hoop(centre, axle, radius * 0.98, radius * 0.08, width * 1.1, finish("iron"));
    // Four bars through the hub make eight spokes, so a turn by an eighth looks the same.
    for (int spoke = 0; spoke < 4; ++spoke)
    {
        const double angle = turn + spoke * std::numbers::pi / 4;
        const Spot way = Spot(std::cos(angle), 0, std::sin(angle)) * radius * 0.82;
        rod({.from = centre - way, .to = centre + way, .radius = radius * 0.065}, finish("wood"));
    }
    log(centre - axle * width, centre + axle * width, radius * 0.19, finish("oldwood"));
    log(centre - axle * width * 1.4, centre + axle * width * 1.4, radius * 0.09, finish("iron"));
}

// The two bones and the line between the ends form two right triangles: ends 12 apart with bones
// of 10 put the joint 8 to the side of the middle. Only the part of towards that is square to the
// line counts, so it may not run along it.
Spot jointOf(Spot from, Spot to, double bone, Spot towards)
{
    const Spot way = to - from;
    const double half = span(way) / 2;
    const Spot along = cv::normalize(way);
    const Spot side = cv::normalize(towards - along * towards.dot(along));
    // Ends too far apart give a joint in the middle, on the straight line, instead of the root of
    // a negative number.
    return (from + to) / 2 + side * std::sqrt(std::max(0.0, bone * bone - half * half));
}

} // namespace art
