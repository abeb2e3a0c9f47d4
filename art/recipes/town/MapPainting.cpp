/*
 * Cuts tiles out of large paintings that are each painted and lit once per painter function and
 * scale, then kept for the life of the process. A tile order finds its entry under a short lock,
 * and the first caller fills it. Two helpers turn lots into ground points and lay blurred shadows
 * on a canvas.
 */
#include "art/recipes/town/MapPainting.h"

#include <map>
#include <mutex>
#include <optional>

namespace art
{
namespace
{

struct Painting
{
    std::once_flag once;
    std::optional<Canvas> picture;
};

Painting& paintingOf(Canvas (*paintWhole)(double), double scale)
{
    static std::mutex mutex;
    static std::map<std::pair<Canvas (*)(double), double>, Painting> paintings;
    const std::scoped_lock lock(mutex);
    // The reference stays valid after the lock is released, because std::map never moves its nodes
    // and nothing is erased here.
    return paintings[{paintWhole, scale}];
}

/// Warm light from the upper left, cooler towards the lower right.
Canvas inEvenLight(Canvas painting)
{
    painting.shade([&](double x, double y)
                   { return 1.09 - 0.13 * (x / painting.width() + y / painting.height()) / 2; });
    // The buildings on it have more pixels a point; sharp grain hides that.
    return painting.graded(1.06, 1.05, 1.01, Colour(1.02F, 1, 0.97F)).sharpened(0.6, 0.6);
}

} // namespace

std::vector<Point> yardsOf(std::span<const Lots::Lot> lots)
{
    std::vector<Point> yards;
    for (const Lots::Lot& lot : lots)
    {
        yards.push_back({lot.x + lotCentre.x, lot.y + lotCentre.y});
    }
    return yards;
}

void drawLastingShadows(Canvas& painting, const Mask& shadows, double softness)
{
    Canvas dark(painting.width(), painting.height(), painting.scale);
    // Callers may add masks up beyond 1 where shadows overlap, hence the cap.
    dark.paint(Colour(0x0A0C1C), cv::min(shadows, 1));
    painting.draw(dark.blurred(softness), 0, 0);
}

Canvas cutMapTile(const Order& order, Canvas (*paintWhole)(double scale))
{
    Painting& painting = paintingOf(paintWhole, order.scale);
    // This runs outside the mutex, so different paintings can be made at once while callers for
    // the same one wait. If painting throws, the next call tries again.
    std::call_once(painting.once, [&] { painting.picture = inEvenLight(paintWhole(order.scale)); });
    return painting.picture->cropped({order.number("x", 0), order.number("y", 0), order.width, order.height});
}

} // namespace art
