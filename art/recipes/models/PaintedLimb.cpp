/*
 * Cuts an outlined piece out of a painting and redraws it bent along new bones. The constructor
 * does the cutting; draw() lays a net of small squares over what is visible, moves the corners
 * with moved(), and lets spread() note which place of the piece a canvas pixel shows. One remap
 * then fetches the colours. Bones, thicknesses and posed bones belong together by their index.
 */
#include "art/recipes/models/PaintedLimb.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <sstream>

namespace art
{
namespace
{

/// A corner of the net that is laid over a limb: where it is in the painting and where it goes.
struct Knot
{
    Point from;
    Point to;
};
using Triangle = std::array<const Knot*, 3>;

// The share is held between 0 and 1, so this measures to the bone and not to the endless line
// through it. For a bone from 0,0 to 10,0 the place 13,4 has a share of 1.3, held at 1, and is 5
// away. The bone needs a length, as its square is the divisor.
double distanceTo(const Bone& bone, Point place)
{
    const Point way{bone.to.x - bone.from.x, bone.to.y - bone.from.y};
    const Point here{place.x - bone.from.x, place.y - bone.from.y};
    const double share =
        std::clamp((here.x * way.x + here.y * way.y) / (way.x * way.x + way.y * way.y), 0.0, 1.0);
    return std::hypot(here.x - way.x * share, here.y - way.y * share);
}

/// Notes for each pixel of a triangle which place of the painting it shows.
void spread(const Triangle& triangle, cv::Mat2f& origins)
{
    const auto& [a, b, c] = triangle;
    const auto [left, right] = std::minmax({a->to.x, b->to.x, c->to.x});
    const auto [top, bottom] = std::minmax({a->to.y, b->to.y, c->to.y});
    // Twice the area, signed by the way round the corners go. The shares below are divided by it,
    // so either way round works.
    const double area = (b->to.y - c->to.y) * (a->to.x - c->to.x) + (c->to.x - b->to.x) * (a->to.y - c->to.y);
    if (std::abs(area) < 1e-9)
    {
        return;
    }
    // Slightly below 0, so that rounding can't drop a pixel on the common edge of two triangles.
    constexpr double overlap = -0.01;
    for (int y = std::max(0, cvFloor(top)); y <= std::min(origins.rows - 1, cvCeil(bottom)); ++y)
    {
        for (int x = std::max(0, cvFloor(left)); x <= std::min(origins.cols - 1, cvCeil(right)); ++x)
        {
            const double one =
                ((b->to.y - c->to.y) * (x - c->to.x) + (c->to.x - b->to.x) * (y - c->to.y)) / area;
            const double two =
                ((c->to.y - a->to.y) * (x - c->to.x) + (a->to.x - c->to.x) * (y - c->to.y)) / area;
            const double three = 1 - one - two;
            if (std::min({one, two, three}) >= overlap)
            {
                origins(y, x) = {static_cast<float>(one * a->from.x + two * b->from.x + three * c->from.x),
                                 static_cast<float>(one * a->from.y + two * b->from.y + three * c->from.y)};
            }
        }
    }
}

} // namespace

// The place is split into a share along the bone and a signed distance across it. From the bone
// 0,0 to 10,0 onto 0,0 to 0,20 with thickness 1, the place 5,2 has along 0.5 and across 2 / 20 =
// 0.1, and lands on -2,10: still halfway and still 2 away.
Point Bone::carried(Point place, const Bone& other, double thickness) const
{
    const Point way{to.x - from.x, to.y - from.y};
    const Point otherWay{other.to.x - other.from.x, other.to.y - other.from.y};
    const Point here{place.x - from.x, place.y - from.y};
    const double length = std::hypot(way.x, way.y);
    const double otherLength = std::hypot(otherWay.x, otherWay.y);
    const double along = (here.x * way.x + here.y * way.y) / (length * length);
    const double across = (here.y * way.x - here.x * way.y) / length * thickness / otherLength;
    return {other.from.x + along * otherWay.x - across * otherWay.y,
            other.from.y + along * otherWay.y + across * otherWay.x};
}

std::vector<Bone> chain(const std::vector<Point>& joints)
{
    std::vector<Bone> bones;
    for (std::size_t joint = 0; joint + 1 < joints.size(); ++joint)
    {
        bones.push_back({joints[joint], joints[joint + 1]});
    }
    return bones;
}

Mask within(const Canvas& painting, const Outline& outline)
{
    Mask coverage = painting.drawMask(
        [&outline](cairo_t* pen)
        {
            std::istringstream corners{std::string(outline.corners)};
            double x = 0;
            double y = 0;
            char comma = 0;
            // Reading ends at the first thing that isn't a number, a sign and a number. Cairo
            // starts the path at the first corner and closes it when filling.
            while (corners >> x >> comma >> y)
            {
                cairo_line_to(pen, x, y);
            }
            cairo_fill(pen);
        });
    blur(coverage, outline.softness, outline.softness);
    return coverage;
}

PaintedLimb::PaintedLimb(const Canvas& painting, const Outline& outline, std::vector<Bone> bones,
                         std::vector<double> thick)
    : piece(painting), rest(std::move(bones)), thickness(std::move(thick))
{
    piece.keep(within(painting, outline));
}

PaintedLimb PaintedLimb::shaded(Colour light) const
{
    PaintedLimb result(*this);
    result.piece.tint(Texture(piece.pixels.size(), cv::Vec3f(light.red, light.green, light.blue)));
    return result;
}

/// Near a bone everything goes where the bone goes; between two it follows both.
Point PaintedLimb::moved(Point place, const std::vector<Bone>& posed) const
{
    Point sum;
    double weights = 0;
    for (std::size_t bone = 0; bone < rest.size(); ++bone)
    {
        // The 1.5 keeps the weight finite on the bone itself. A place on one bone and 4.5 from
        // another gives the other (1.5 / 6)^4, or 1/256, of the first one's weight.
        const double weight = 1 / std::pow(distanceTo(rest[bone], place) + 1.5, 4);
        const Point there = rest[bone].carried(place, posed.at(bone), thickness.at(bone));
        sum = {sum.x + there.x * weight, sum.y + there.y * weight};
        weights += weight;
    }
    return {sum.x / weights, sum.y / weights};
}

void PaintedLimb::draw(Canvas& canvas, const std::vector<Bone>& posed) const
{
    constexpr int mesh = 6;
    const cv::Rect whole(0, 0, piece.pixels.cols, piece.pixels.rows);
    const Mask visible = piece.alpha();
    const cv::Rect part = cv::boundingRect(visible > 0.01F);
    // The net starts one pixel before the visible part and ends beyond it: a width of 20 gives 5
    // knots, from -1 to 23.
    const int columns = part.width / mesh + 2;
    const int rows = part.height / mesh + 2;
    std::vector<std::vector<Knot>> net(rows);
    for (int row = 0; row < rows; ++row)
    {
        for (int column = 0; column < columns; ++column)
        {
            const Point from{part.x + column * mesh - 1.0, part.y + row * mesh - 1.0};
            net[row].push_back({from, moved(from, posed)});
        }
    }
    // -99 lies outside of the piece, so pixels that no triangle reaches stay empty.
    cv::Mat2f origins(canvas.pixels.size(), cv::Vec2f(-99, -99));
    for (int row = 0; row + 1 < rows; ++row)
    {
        for (int column = 0; column + 1 < columns; ++column)
        {
            const Knot& first = net[row][column];
            const Knot& right = net[row][column + 1];
            const Knot& below = net[row + 1][column];
            const cv::Rect field(static_cast<int>(first.from.x), static_cast<int>(first.from.y), mesh + 1,
                                 mesh + 1);
            // Squares without paint are left out, as they would overwrite the origins of painted
            // ones where the limb folds over itself.
            if (cv::countNonZero(visible(field & whole)) > 0)
            {
                spread({&first, &right, &below}, origins);
                spread({&net[row + 1][column + 1], &right, &below}, origins);
            }
        }
    }
    Canvas drawn(canvas.width(), canvas.height(), canvas.scale);
    cv::remap(piece.pixels, drawn.pixels, origins, cv::noArray(), cv::INTER_LINEAR, cv::BORDER_CONSTANT);
    canvas.draw(drawn, 0, 0);
}

} // namespace art
