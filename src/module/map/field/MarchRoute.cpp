/*
 * Measures a march and cuts it to an area, narrowing the part of the way that lies inside with
 * each of the four sides.
 */
#include "module/map/field/MarchRoute.h"

#include <algorithm>
#include <array>
#include <cmath>

using engine::Point;
using engine::Rect;

double lengthOf(Point way)
{
    return std::hypot(static_cast<double>(way.x), static_cast<double>(way.y));
}

std::optional<Stretch> stretchInside(Point start, Point end, const Rect& area)
{
    struct Side
    {
        double along;  ///< How far the whole way leads towards this side.
        double inside; ///< How far its start is from it.
    };
    const Point way = end - start;
    const std::array sides{Side{-way.x, start.x - area.x}, Side{way.x, area.right() - start.x},
                           Side{-way.y, start.y - area.y}, Side{way.y, area.bottom() - start.y}};
    double first = 0; // Parts of the way.
    double last = 1;
    for (const auto& [along, inside] : sides)
    {
        if (along == 0 && inside < 0)
        {
            return std::nullopt;
        }
        // Leading away from a side, the way enters there; leading towards it, it leaves. From x =
        // -50 to 50 across an area from 0 to 20, first is 0.5 and last 0.7: 50 to 70 points along.
        if (along < 0)
        {
            first = std::max(first, inside / along);
        }
        else if (along > 0)
        {
            last = std::min(last, inside / along);
        }
    }
    const double length = lengthOf(way);
    return first <= last ? std::optional(Stretch{first * length, last * length}) : std::nullopt;
}
