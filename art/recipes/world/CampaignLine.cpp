// The path over the maps of the force campaign.

#include "art/paint/Terrain.h"
#include "art/recipes/world/CampaignPath.h"
#include "art/tool/Recipe.h"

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
    // The distance still to go to the next dot. What is left over is carried on: with 2 to go, a
    // piece 5 long sets a dot and leaves 10. A piece gets one dot at most, so even spacing needs
    // pieces shorter than step.
    double left = 0;
    const auto dot = [&](Point place, double radius, Colour colour, double opacity)
    {
        canvas.paint(colour, canvas.drawMask(
                                 [&](cairo_t* context)
                                 {
                                     // An angle of 7 is more than a full turn, so the circle
                                     // closes.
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
            left += step;
            const Point place{line[i].x, line[i].y - campaign::lineTop};
            // Shadow, dark rim and light core, each over the one before; 1.1 of the rim stays
            // visible.
            dot({place.x + 0.8, place.y + 1.4}, 4, colours::ink, 0.5);
            dot(place, 3.8, Colour(0x5C3812), 1);
            dot(place, 2.7, Colour(0xF6DC98), 1);
        }
    }
    return canvas;
}

const Recipe campaignLine("campaignline", paintCampaignLine);

} // namespace
} // namespace art
