/*
 * Builds figures from solids, each described by a function for the distance to its surface, and
 * paints them by marching rays along the line of sight. The shape methods end in add, which turns
 * a solid by the last place call and stores it. drawOn gives a copy of the solids to Rendering,
 * marches a ray for each oversampled pixel against the solids near its tile, draws outlines from
 * jumps in depth, and puts the ground shadow under the figure. A distance that is too small only
 * costs steps, but one that is too large can carry a ray through a surface.
 */
#include "art/recipes/Sculpture.h"

#include "art/paint/Material.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <stdexcept>

namespace art
{
namespace
{

constexpr double degree = std::numbers::pi / 180;

/// How strongly the ground is foreshortened, and what stands on it.
constexpr double groundShare = 0.5;
constexpr double uprightShare = 0.866;
// Points from the eye into the picture. Its length is 1, as 0.866 * 0.866 + 0.5 * 0.5 is 1, so
// steps along a ray count in the same units as the distances.
const Spot sight{0, uprightShare, -groundShare};
/// Surfaces are lit from the upper left in front; shadows fall to the lower right.
const Spot surfaceLight = cv::normalize(Spot(-0.6, -0.42, 0.72));
const Spot groundLight = cv::normalize(Spot(-0.42, 0.12, 1));

/// std::hypot guards against overflow, which costs more than everything else here.
double span(double one, double other, double third = 0)
{
    return std::sqrt(one * one + other * other + third * third);
}

double lattice(int x, int y, int z)
{
    // Unsigned numbers may overflow. The same corner gives the same value each time, so
    // neighbouring cells meet without a seam.
    std::uint32_t hash = static_cast<std::uint32_t>(x) * 374761393U +
                         static_cast<std::uint32_t>(y) * 668265263U +
                         static_cast<std::uint32_t>(z) * 2147483647U;
    hash = (hash ^ hash >> 13) * 1274126177U;
    return static_cast<double>((hash ^ hash >> 16) & 0xFFFF) / 0xFFFF * 2 - 1;
}

/// Smooth random values from -1 to 1 in space.
double bumps(Spot at)
{
    const Spot cell{std::floor(at[0]), std::floor(at[1]), std::floor(at[2])};
    Spot share = at - cell;
    for (int i = 0; i < 3; ++i)
    {
        // Flattens the curve at both ends, so no crease shows where cells meet: 0.25 becomes
        // 0.0625 * 2.5 = 0.156.
        share[i] = share[i] * share[i] * (3 - 2 * share[i]);
    }
    double sum = 0;
    for (int corner = 0; corner < 8; ++corner)
    {
        double weight = 1;
        std::array<int, 3> place{};
        for (int i = 0; i < 3; ++i)
        {
            // The bits of the number choose the near or far side in each direction: corner 5 is
            // far in x and z. The eight weights add up to 1, so the sum stays between -1 and 1.
            const bool isFar = (corner >> i & 1) != 0;
            weight *= isFar ? share[i] : 1 - share[i];
            place.at(static_cast<std::size_t>(i)) = static_cast<int>(cell[i]) + (isFar ? 1 : 0);
        }
        sum += weight * lattice(place[0], place[1], place[2]);
    }
    return sum;
}

// Textures get a spot in the solid's own axes, the first along its length. A factor of 0.12 there
// against 1.1 across stretches the bumps into fibres.
double grain(Spot at)
{
    return 0.16 * bumps({at[0] * 0.12, at[1] * 1.1, at[2] * 1.1}) +
           0.07 * bumps({at[0] * 0.4, at[1] * 2.6, at[2] * 2.6});
}

double roughGrain(Spot at)
{
    return 1.7 * grain(at) + 0.1 * bumps(at * 0.35);
}

double yearRings(Spot at)
{
    return 0.13 * std::sin(span(at[1], at[2]) * 3.2 + bumps(at * 0.4));
}

double dents(Spot at)
{
    return 0.08 * bumps(at * 0.7) + 0.05 * bumps(at * 1.6);
}

double hewn(Spot at)
{
    return 0.16 * bumps(at * 0.45) + 0.12 * bumps(at * 1.3);
}

double mail(Spot at)
{
    return 0.16 * std::sin(at[0] * 4.2) * std::sin(at[1] * 4.2 + at[2] * 2);
}

double folds(Spot at)
{
    return 0.1 * std::sin(at[1] * 1.5 + 0.8 * bumps(at * 0.3)) + 0.05 * bumps(at * 0.9);
}

Spot cross(Spot one, Spot other)
{
    return one.cross(other);
}

/// The distance to what lies inside of two surfaces, whose common edge is a little rounded.
double both(double one, double other)
{
    constexpr double rounding = 0.35;
    // Both surfaces move inwards by the rounding and the result grows back by it. At the sharp
    // edge (0, 0) this gives 0.35 * 1.414 - 0.35 = 0.145, so the corner itself lies outside.
    one += rounding;
    other += rounding;
    return std::min(std::max(one, other), 0.0) + span(std::max(one, 0.0), std::max(other, 0.0)) - rounding;
}

double length(Spot way)
{
    return std::sqrt(way.dot(way));
}

} // namespace

const Finish& finish(const std::string& name)
{
    // Built on the first call and kept for the whole run, so pointers to its entries stay valid.
    // Each row holds tones from light to dark, the shine and the texture; nullptr leaves the
    // surface plain.
    static const std::map<std::string, Finish> finishes{
        {"wood", {{Colour(0xD8A468), Colour(0x935B30), Colour(0x341A0C)}, 0, grain}},
        {"oldwood", {{Colour(0xB89A78), Colour(0x6E5236), Colour(0x26180E)}, 0, roughGrain}},
        {"bark", {{Colour(0xA07C58), Colour(0x5A3D27), Colour(0x1E1209)}, 0, roughGrain}},
        {"cut", {{Colour(0xF6DCA8), Colour(0xCE9E66), Colour(0x6A401C)}, 0, yearRings}},
        {"straw", {{Colour(0xF8E29A), Colour(0xC99C46), Colour(0x543812)}, 0, yearRings}},
        {"iron", {{Colour(0xA8ACB8), Colour(0x4C5058), Colour(0x121318)}, 0.45, dents}},
        {"steel", {{Colour(0xE6EEF6), Colour(0x7C8CA0), Colour(0x1A222E)}, 0.9, nullptr}},
        {"blade", {{Colour(0xFFFFFF), Colour(0xBCCAD8), Colour(0x4C5C72)}, 0.6, nullptr}},
        {"mail", {{Colour(0xB4BAC6), Colour(0x626A78), Colour(0x1C2028)}, 0.2, mail}},
        {"bronze", {{Colour(0xFFC880), Colour(0xA4662A), Colour(0x341608)}, 0.8, dents}},
        {"gold", {{Colour(0xFFF0A8), Colour(0xD89C32), Colour(0x5A320A)}, 0.8, nullptr}},
        {"stone", {{Colour(0xD8D2C4), Colour(0x8A8478), Colour(0x2E2B28)}, 0, hewn}},
        {"earth", {{Colour(0xB08A5C), Colour(0x6E4E30), Colour(0x281A0E)}, 0, hewn}},
        {"leather", {{Colour(0xB88250), Colour(0x6C4026), Colour(0x221008)}, 0.1, dents}},
        {"rope", {{Colour(0xF0DCB0), Colour(0xB09260), Colour(0x4E381E)}, 0, folds}},
        {"skin", {{Colour(0xFCD2A4), Colour(0xD48E58), Colour(0x642E16)}, 0.05, nullptr}},
        {"hair", {{Colour(0x9C6638), Colour(0x54301A), Colour(0x1C0E06)}, 0.1, grain}},
        {"dark", {{Colour(0x4A423C), Colour(0x221C1A), Colour(0x080604)}, 0.1, nullptr}},
        {"chestnut", {{Colour(0xC07A44), Colour(0x733D1F), Colour(0x240F07)}, 0.25, nullptr}},
        {"greycoat", {{Colour(0xDCDCE2), Colour(0x8C8E9A), Colour(0x30323E)}, 0.25, nullptr}},
        {"whitecoat", {{Colour(0xFFFFFF), Colour(0xCFCAC2), Colour(0x5E5A5A)}, 0.2, nullptr}},
        {"oxhide", {{Colour(0xC88A58), Colour(0x8A4E2A), Colour(0x2E140A)}, 0.1, dents}},
        {"horn", {{Colour(0xFFF6DC), Colour(0xD0BE98), Colour(0x5E4C34)}, 0.3, nullptr}},
        {"red", {{Colour(0xF26448), Colour(0xAE2018), Colour(0x3C0606)}, 0, folds}},
        {"blue", {{Colour(0x6EA4EE), Colour(0x2656A8), Colour(0x0A1A3C)}, 0, folds}},
        {"violet", {{Colour(0xC08CF0), Colour(0x6C30A2), Colour(0x220C3E)}, 0, folds}},
        {"linen", {{Colour(0xFAF0DA), Colour(0xC8B28A), Colour(0x52422C)}, 0, folds}},
        {"wool", {{Colour(0xA89880), Colour(0x5E5142), Colour(0x201810)}, 0, folds}},
    };
    const auto found = finishes.find(name);
    if (found == finishes.end())
    {
        throw std::runtime_error("nothing is made of '" + name + "'");
    }
    return found->second;
}

// Counts for the solids added afterwards; earlier ones keep their position. 90 degrees turn the x
// direction into y.
void Sculpture::place(Spot where, double degrees)
{
    origin = where;
    cosine = std::cos(degrees * degree);
    sine = std::sin(degrees * degree);
}

Spot Sculpture::turned(Spot way) const
{
    return {way[0] * cosine - way[1] * sine, way[0] * sine + way[1] * cosine, way[2]};
}

Spot Sculpture::placed(Spot spot) const
{
    return origin + turned(spot);
}

// The distance function gets spots in the solid's own axes, with the first along its length. The
// reach must cover the part farthest from the centre, because Rendering and drawOn leave out
// solids by it.
void Sculpture::add(Spot centre, Spot along, Spot up, double reach, const Finish& made,
                    std::function<double(Spot)> distance)
{
    const Spot first = cv::normalize(turned(along));
    Spot second = cross(turned(up), first);
    if (length(second) < 0.01)
    {
        // When up runs along the solid, the cross product has no direction. For an upright post y
        // stands in, and y crossed with z gives x.
        second = cross(Spot(0, 1, 0), first);
    }
    second = cv::normalize(second);
    // The finish is kept by its address, so it must outlive the sculpture; those from finish() do.
    solids.push_back(
        {placed(centre), {first, second, cross(first, second)}, std::move(distance), reach, &made});
}

void Sculpture::rod(const Rod& shape, const Finish& made)
{
    const double half = std::max(0.01, length(shape.to - shape.from) / 2);
    const double endRadius = shape.endRadius < 0 ? shape.radius : shape.endRadius;
    add((shape.from + shape.to) / 2, shape.to - shape.from, shape.through,
        half + std::max(shape.radius, endRadius), made,
        [=](Spot at)
        {
            const double share = std::clamp(at[0] / half * 0.5 + 0.5, 0.0, 1.0);
            const double radius = shape.radius + (endRadius - shape.radius) * share;
            // A flat below 1 squeezes the rod along its third axis, and the result is multiplied
            // by it so that it doesn't overshoot. With radius 2 and flat 0.5, a spot 2 above the
            // middle has an across of 4, and (4 - 2) * 0.5 = 1 fits the surface at height 1.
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
    const Spot half{length(to - from) / 2, width / 2, height / 2};
    const double rounding = std::min({0.5, width * 0.2, height * 0.2});
    add((from + to) / 2, to - from, up, length(half), made,
        [=](Spot at)
        {
            // The box shrinks by the rounding and grows back by it, so its edges are round but its
            // outer measures stay.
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
            const double inner = span(at[0] / radii[0], at[1] / radii[1], at[2] / radii[2]);
            const double slope = span(at[0] / (radii[0] * radii[0]), at[1] / (radii[1] * radii[1]),
                                      at[2] / (radii[2] * radii[2]));
            // Exact for a sphere: radius 2 at 3 from the middle gives 1.5 * 0.5 / 0.75 = 1.
            // Unequal radii make it an estimate. At the middle the slope is 0, and a fixed depth
            // avoids dividing by it.
            return slope < 1e-6 ? -radii[0] : inner * (inner - 1) / slope;
        });
}

void Sculpture::hoop(Spot centre, Spot axle, double radius, double thickness, double width,
                     const Finish& made)
{
    // The first axis is the axle. Radius 10 and thickness 2 fill the ring from 9 to 11, and width
    // is measured along the axle.
    add(centre, axle, {0, 0, 1}, span(radius + thickness, width), made,
        [=](Spot at)
        { return both(std::abs(span(at[1], at[2]) - radius) - thickness / 2, std::abs(at[0]) - width / 2); });
}

void Sculpture::wheel(Spot centre, double radius, double turn)
{
    // The axle lies along y, so the wheel rolls along x. The wood ends at 0.96 of the radius and
    // the iron starts at 0.94, so no gap shows. The turn is in radians, unlike the degrees of
    // place.
    const Spot axle{0, 1, 0};
    const double width = radius * 0.2;
    hoop(centre, axle, radius * 0.86, radius * 0.2, width, finish("wood"));
    hoop(centre, axle, radius * 0.98, radius * 0.08, width * 1.1, finish("iron"));
    for (int spoke = 0; spoke < 4; ++spoke)
    {
        const double angle = turn + spoke * std::numbers::pi / 4;
        const Spot way = Spot(std::cos(angle), 0, std::sin(angle)) * radius * 0.82;
        rod({.from = centre - way, .to = centre + way, .radius = radius * 0.065}, finish("wood"));
    }
    log(centre - axle * width, centre + axle * width, radius * 0.19, finish("oldwood"));
    log(centre - axle * width * 1.4, centre + axle * width * 1.4, radius * 0.09, finish("iron"));
}

Point View::project(Spot spot) const
{
    const double cosine = std::cos(heading * degree);
    const double sine = std::sin(heading * degree);
    // Must match the turning in Rendering and the rays of drawOn, or spots would miss the drawn
    // model. With size 1 a spot 10 high shows 8.66 above the foot, one 10 farther away only 5.
    const double away = spot[0] * sine - spot[1] * cosine;
    return {foot.x + size * (spot[0] * cosine + spot[1] * sine),
            foot.y - size * (away * groundShare + spot[2] * uprightShare)};
}

/// The model as a picture sees it: x to the right, y away from the eye, z up.
struct Sculpture::Rendering
{
    static constexpr double tooFar = 1e9;

    // Turns a copy of the solids instead of the rays, so sight and lights can stay constant. The
    // pointers in all lead into this copy, so the object must not be copied, nor its solids added
    // to.
    Rendering(const std::vector<Solid>& model, double heading) : solids(model)
    {
        const double cosine = std::cos(heading * degree);
        const double sine = std::sin(heading * degree);
        const auto seen = [&](Spot way)
        { return Spot(way[0] * cosine + way[1] * sine, way[0] * sine - way[1] * cosine, way[2]); };
        for (Solid& solid : solids)
        {
            solid.centre = seen(solid.centre);
            for (Spot& axis : solid.axes)
            {
                axis = seen(axis);
            }
            all.push_back(&solid);
        }
    }

    static Spot inside(const Solid& solid, Spot at)
    {
        const Spot way = at - solid.centre;
        return {way.dot(solid.axes[0]), way.dot(solid.axes[1]), way.dot(solid.axes[2])};
    }

    double distance(Spot at, const std::vector<const Solid*>& near, const Solid** nearest = nullptr) const
    {
        double least = tooFar;
        for (const Solid* solid : near)
        {
            const Spot way = at - solid->centre;
            // Leaves out a solid that can't be nearer than the best so far: with reach 3 and least
            // 2, a centre more than 5 away is skipped without calling its function.
            const double reach = solid->reach + least;
            if (least < tooFar && way.dot(way) > reach * reach)
            {
                continue;
            }
            const double distance = solid->distance(inside(*solid, at));
            if (distance < least)
            {
                least = distance;
                if (nearest)
                {
                    *nearest = solid;
                }
            }
        }
        return least;
    }

    /// How much light reaches a spot past the other solids.
    double reaching(Spot from, Spot light, const std::vector<const Solid*>& near, double softness,
                    double farthest) const
    {
        double share = 1;
        // Starts away from the surface, which would otherwise shadow itself.
        double way = 0.9;
        for (int step = 0; step < 26 && way < farthest; ++step)
        {
            const double free = distance(from + light * way, near);
            if (free < 0.05)
            {
                return 0;
            }
            // The tightest gap in proportion to its way gives a soft edge: softness 7 with 0.5
            // free at 10 leaves 0.35.
            share = std::min(share, softness * free / way);
            way += std::max(0.7, free * 0.9);
        }
        return share;
    }

    Spot normal(Spot at, const std::vector<const Solid*>& near) const
    {
        constexpr double step = 0.12;
        Spot sum{0, 0, 0};
        // Four corners of a tetrahedron are enough for the slope of the distance, which points
        // straight out of the surface.
        for (const Spot& way : {Spot(1, -1, -1), Spot(-1, -1, 1), Spot(-1, 1, -1), Spot(1, 1, 1)})
        {
            sum += way * distance(at + way * step, near);
        }
        return cv::normalize(sum);
    }

    /// What changes slowly over a surface.
    struct Light
    {
        const Solid* solid = nullptr;
        Spot facing;
        double sun = 0;
        double brightness = 0;
    };

    Light lightAt(Spot at, const Solid& solid, const std::vector<const Solid*>& near) const
    {
        const Spot facing = normal(at, near);
        const double lit = std::max(0.0, facing.dot(surfaceLight));
        // Estimates how open the surface is from the free space 1.5 and 4 in front of it. With
        // nothing near, 0.45 + (1.5 + 2.4) * 0.15 = 1.035 is cut to 1; in a crevice where both are
        // 0 it is 0.45.
        const double open = std::clamp(
            0.45 + (distance(at + facing * 1.5, near) + distance(at + facing * 4, near) * 0.6) * 0.15, 0.0,
            1.0);
        // Asks all solids, as one outside the tile can still cast a shadow on it. Surfaces turned
        // away from the light skip the ray.
        const double sun = lit > 0 ? lit * reaching(at + facing * 0.2, surfaceLight, all, 7, 60) : 0;
        const double sky = 0.3 + 0.14 * facing[2] - 0.1 * facing[0];
        // Polished metal mirrors a bright sky above a dark horizon.
        const double mirrored = solid.made->shine * 0.16 * std::sin(5 * facing[2] - 0.6);
        return {&solid, facing, sun, sky * open + 0.7 * sun + mirrored};
    }

    static Colour colour(Spot at, const Light& light)
    {
        const Finish& made = *light.solid->made;
        const double texture = made.texture ? 1 + 1.5 * made.texture(inside(*light.solid, at)) : 1;
        // Brightness 1 takes the start of the ramp and 0 its end. The texture is worked out for
        // each pixel, although the light is shared.
        const Colour result = made.tones.ramp().at(
            static_cast<float>(std::clamp(1.1 - light.brightness * texture * 1.1, 0.0, 1.0)));
        if (made.shine <= 0)
        {
            return result;
        }
        const double glint =
            std::pow(std::max(0.0, light.facing.dot(cv::normalize(surfaceLight - sight))), 24);
        return mix(result, colours::white,
                   static_cast<float>(std::min(0.85, glint * made.shine * (0.3 + light.sun))));
    }

    /// On the ground; it is soft, so that one ray for each point is enough.
    Mask shadow(const Canvas& canvas, const View& place) const
    {
        Mask shade = Mask::zeros(static_cast<int>(std::ceil(canvas.height())),
                                 static_cast<int>(std::ceil(canvas.width())));
        for (int y = 0; y < shade.rows; ++y)
        {
            for (int x = 0; x < shade.cols; ++x)
            {
                // Undoes project for height 0: at size 2 a point 10 above the foot lies 10 / 2 /
                // 0.5 = 10 away.
                const Spot ground{(x + 0.5 - place.foot.x) / place.size,
                                  (place.foot.y - y - 0.5) / place.size / groundShare, 0};
                // It fades before the picture ends.
                const double border =
                    std::min({x + 0.5, y + 0.5, shade.cols - x - 0.5, shade.rows - y - 0.5});
                const double touching = std::clamp(1 - distance(ground, all) / 5, 0.0, 1.0);
                const double cast = 1 - reaching(ground, groundLight, all, 5, 36);
                // The stronger of the two shades counts, not their sum. Ground 2.5 from a solid
                // has a touching of 0.5 and gets at least 0.5 * 0.25 = 0.125, apart from the
                // border.
                shade(y, x) = static_cast<float>(std::max(0.42 * cast, 0.5 * touching * touching) *
                                                 std::clamp(border / 6, 0.0, 1.0));
            }
        }
        blur(shade, 0.6, 0.6);
        shade = cv::max(0, shade - 0.05);
        cv::resize(shade, shade, canvas.pixels.size(), 0, 0, cv::INTER_LINEAR);
        return shade;
    }

    std::vector<Solid> solids;
    std::vector<const Solid*> all;
};

void Sculpture::drawOn(Canvas& canvas, const View& place) const
{
    constexpr int oversampling = 2;
    constexpr int tile = 16;
    const Rendering view(solids, place.heading);
    const double scale = canvas.scale * oversampling * place.size;
    const Point foot{place.foot.x / place.size, place.foot.y / place.size};
    const cv::Size size = canvas.pixels.size() * oversampling;
    cv::Mat4f picture(size, cv::Vec4f::all(0));
    Mask depths(size, 1e6F);
    const auto start = [&](double x, double y)
    {
        // A point on the plane through the foot, square to the sight, moved back by 300. The march
        // runs from 140 to 460, so what lies more than 160 before or behind that plane doesn't
        // show.
        return Spot((x + 0.5) / scale - foot.x, 0, 0) +
               Spot(0, groundShare, uprightShare) * (foot.y - (y + 0.5) / scale) - sight * 300;
    };

    for (int top = 0; top < size.height; top += tile)
    {
        for (int left = 0; left < size.width; left += tile)
        {
            const Spot middle = start(left + tile / 2.0, top + tile / 2.0);
            std::vector<const Solid*> near;
            for (const Solid* solid : view.all)
            {
                const Spot way = solid->centre - middle;
                // Compares the sideways distance from the tile's middle ray with the reach. 0.75
                // of a tile is 12 pixels, more than the 11.3 from middle to corner, so the corners
                // don't lose a solid.
                if (length(way - sight * way.dot(sight)) < solid->reach + tile * 0.75 / scale + 0.5)
                {
                    near.push_back(solid);
                }
            }
            if (near.empty())
            {
                continue;
            }
            // Four pixels that show the same solid share their light.
            std::array<Rendering::Light, tile / 2> lights;
            for (int y = top; y < std::min(top + tile, size.height); ++y)
            {
                if (y % 2 == 0)
                {
                    // Every second row starts anew, so light is shared in blocks of 2 by 2, which
                    // make one canvas pixel. The tile size must stay even for this.
                    lights.fill({});
                }
                for (int x = left; x < std::min(left + tile, size.width); ++x)
                {
                    Rendering::Light& light = lights.at(static_cast<std::size_t>(x - left) / 2);
                    const Spot from = start(x, y);
                    double way = 140;
                    for (int step = 0; step < 90 && way < 460; ++step)
                    {
                        const Solid* nearest = nullptr;
                        const double free = view.distance(from + sight * way, near, &nearest);
                        if (free < 0.04)
                        {
                            const Spot at = from + sight * way;
                            if (light.solid != nearest)
                            {
                                light = view.lightAt(at, *nearest, near);
                            }
                            const Colour colour = Rendering::colour(at, light);
                            picture(y, x) = {colour.red, colour.green, colour.blue, 1};
                            depths(y, x) = static_cast<float>(way);
                            break;
                        }
                        // Shorter than the free distance, since that is an estimate for some
                        // solids and a full step could pass through a thin one.
                        way += free * 0.85;
                    }
                }
            }
        }
    }

    // Painted units have dark outlines, and thinner ones where a part stands before another.
    const int reach = std::max(1, static_cast<int>(std::lround(0.45 * canvas.scale * oversampling)));
    const cv::Mat brush = cv::getStructuringElement(cv::MORPH_ELLIPSE, {2 * reach + 1, 2 * reach + 1});
    Mask nearest;
    // Takes the least depth under the brush, so the step below is 0 where the pixel itself is
    // nearest.
    cv::erode(depths, nearest, brush);
    for (int y = 0; y < size.height; ++y)
    {
        for (int x = 0; x < size.width; ++x)
        {
            const float step = depths(y, x) - nearest(y, x);
            cv::Vec4f& pixel = picture(y, x);
            // Empty pixels have a depth of 1e6 and hits stay below 460, so a step over 1000 means
            // an empty pixel beside the figure.
            if (pixel[3] == 0 && step > 1000)
            {
                pixel = {colours::ink.red, colours::ink.green, colours::ink.blue, 1};
            }
            else if (pixel[3] > 0 && step > 2.5F)
            {
                const float light = step > 6 ? 0.42F : 0.62F;
                pixel = {pixel[0] * light, pixel[1] * light, pixel[2] * light, 1};
            }
        }
    }

    // The shadow goes onto the canvas before the picture, so the figure covers it.
    if (!place.isFlying)
    {
        canvas.paint(colours::black, view.shadow(canvas, place));
    }
    // Averaging smooths the edges. Empty pixels have zero colour as well as zero alpha, so both
    // fade by the same share.
    cv::resize(picture, picture, canvas.pixels.size(), 0, 0, cv::INTER_AREA);
    canvas.draw(Canvas(picture, canvas.scale), 0, 0);
}

} // namespace art
