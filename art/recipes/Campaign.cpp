// What stands on the maps of the force campaign.

#include "art/paint/Figures.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/CampaignPath.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
namespace
{

/// campaignline: the dotted path over the first map.
Canvas paintCampaignLine(const Order& order)
{
    Canvas canvas = order.canvas();
    const std::vector<Point> line =
        terrain::smoothLine(std::vector<Point>(campaign::greenPath.begin(), campaign::greenPath.end()), 40);
    constexpr double step = 13;
    // Distance still to go until the next dot. Starting at 0, it sets one at the first step along
    // the line.
    double left = 0;
    const auto dot = [&](Point place, double radius, Colour colour, double opacity)
    {
        canvas.paint(colour, canvas.drawMask(
                                 [&](cairo_t* context)
                                 {
                                     // An end angle of 7 is more than 2 pi, about 6.28, so the
                                     // circle is closed.
                                     cairo_arc(context, place.x, place.y, radius, 0, 7);
                                     cairo_fill(context);
                                 }) *
                                 opacity);
    };
    for (std::size_t i = 1; i < line.size(); ++i)
    {
        left -= std::hypot(line[i].x - line[i - 1].x, line[i].y - line[i - 1].y);
        if (left <= 0)
        {
            // Adding the step instead of resetting to it carries the overshoot on, so the spacing
            // averages 13. With points 5 apart, dots follow each other after 10, then 15. One
            // point gives at most one dot, so the smoothed line must be finer than the step.
            left += step;
            // The path is in places of the whole map; lineTop moves it to this canvas.
            const Point place{line[i].x, line[i].y - campaign::lineTop};
            // Shadow, dark rim and bright middle, each laid over the one before.
            dot({place.x + 0.8, place.y + 1.4}, 4, colours::ink, 0.5);
            dot(place, 3.8, Colour(0x5C3812), 1);
            dot(place, 2.7, Colour(0xF6DC98), 1);
        }
    }
    return canvas;
}

/// buildingcard BUILDING: a building on its meadow, seen close.
Canvas paintBuildingCard(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    const Texture grass = terrain::tinted(terrain::surface(canvas, "green", 3), Colour(1.02F, 1.02F, 0.85F));
    const Texture earth = terrain::surface(canvas, "dirt", 4);
    // A depth, positive inside the ellipse; the bumps fray its edge where earth turns to grass.
    const Mask yard = canvas.measure(shapes::ellipse({order.width / 2, order.height * 0.7}, order.width * 0.5,
                                                     order.height * 0.25)) +
                      material.bumps(8, 3) * 2;
    canvas.paint(terrain::blended(grass, earth, smoothStep(-2, 5, yard) * 0.85),
                 Mask::ones(canvas.pixels.size()));
    const Canvas house =
        figures::building(order.word(0), order.width * 0.9, order.height * 0.84, order.scale);
    // With the house allowed 0.84 of the height, its top stays at or below 0.08.
    const double bottom = order.height * 0.92;
    // The shadow must be on the grass before the house covers its near part.
    terrain::castShadow(canvas, house, {order.width / 2, bottom});
    canvas.draw(house, (order.width - house.width()) / 2, bottom - house.height());
    canvas.shade(canvas.measure(
        [&](double x, double y)
        { return 1.08 - 0.5 * std::pow(std::hypot(x / order.width - 0.45, y / order.height - 0.4), 2); }));
    return canvas;
}

const Recipe campaignLine("campaignline", paintCampaignLine);
const Recipe buildingCard("buildingcard", paintBuildingCard);

} // namespace
} // namespace art
