/*
 * Builds functions that measure how far inside an outline a point lies: zero on the edge, negative
 * outside. Each returned function keeps copies of its arguments, so it may outlive them.
 */
#include "art/paint/Shape.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

namespace art::shapes
{

Shape cut(Box box, double corner)
{
    return [box, corner](double x, double y)
    {
        const double sideX = std::min(x - box.x, box.right() - x);
        const double sideY = std::min(y - box.y, box.bottom() - y);
        // The third term is the distance to the slanted edge: with corner 10, a point 3 from both
        // sides gives (6 - 10) / 1.41 = -2.8, so it is cut off.
        return std::min({sideX, sideY, (sideX + sideY - corner) / std::numbers::sqrt2});
    };
}

Shape rounded(Box box, double radius)
{
    return [box, radius](double x, double y)
    {
        const double sideX = std::min(x - box.x, box.right() - x);
        const double sideY = std::min(y - box.y, box.bottom() - y);
        // Only near a corner does the arc count, measured from its centre, which lies one radius
        // in from both sides.
        if (sideX < radius && sideY < radius)
        {
            return radius - std::hypot(radius - sideX, radius - sideY);
        }
        return std::min(sideX, sideY);
    };
}

Shape circle(Point centre, double radius)
{
    return [centre, radius](double x, double y) { return radius - std::hypot(x - centre.x, y - centre.y); };
}

Shape ellipse(Point centre, double radiusX, double radiusY)
{
    return [centre, radiusX, radiusY](double x, double y)
    {
        const double ratio = std::hypot((x - centre.x) / radiusX, (y - centre.y) / radiusY);
        // Exact on the outline, but only an estimate elsewhere; the centre gets the smaller
        // radius.
        return (1 - ratio) * std::min(radiusX, radiusY);
    };
}

Shape convex(const std::vector<Point>& corners)
{
    return [corners](double x, double y)
    {
        double least = std::numeric_limits<double>::max();
        for (std::size_t i = 0; i < corners.size(); ++i)
        {
            const Point from = corners[i];
            const Point to = corners[(i + 1) % corners.size()];
            const double length = std::hypot(to.x - from.x, to.y - from.y);
            // The cross product over the edge length is the distance to that edge's line, positive
            // on its right as y grows downwards. The nearest edge decides.
            least =
                std::min(least, ((to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x)) / length);
        }
        return least;
    };
}

} // namespace art::shapes
