#pragma once

#include <functional>
#include <numbers>
#include <vector>

namespace art
{

/// In radians.
inline constexpr double fullTurn = 2 * std::numbers::pi;

struct Point
{
    double x = 0;
    double y = 0;
};

struct Box
{
    double x = 0;
    double y = 0;
    double width = 0;
    double height = 0;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    Point centre() const { return {x + width / 2, y + height / 2}; }
    Box inset(double by) const { return {x + by, y + by, width - 2 * by, height - 2 * by}; }
};

/// An outline, given by how far inside it a point lies (negative outside), in points; or any other value
/// of each place.
using Shape = std::function<double(double x, double y)>;

namespace shapes
{
/// A rectangle whose corners are cut at 45 degrees.
Shape cut(Box box, double corner);
Shape rounded(Box box, double radius);
Shape circle(Point centre, double radius);
Shape ellipse(Point centre, double radiusX, double radiusY);
/// A polygon without dents, its points in clockwise order.
Shape convex(const std::vector<Point>& corners);
} // namespace shapes

} // namespace art
