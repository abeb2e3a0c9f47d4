// The head bar of the home screen: wood behind everything, plates for player and city, the
// premium coins, and the row of counters below.

#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

constexpr double topRowHeight = 77;

/// headbar: a row of wood over a darker one.
Canvas paintHeadBar(const Order& order)
{
    Canvas canvas = order.canvas();
    canvas.draw(parts::strip(order.width, order.height - topRowHeight + 5, order.scale, false, true,
                             {.filling = "dark", .seed = 5}),
                0, topRowHeight - 5);
    canvas.draw(parts::strip(order.width, topRowHeight + 1, order.scale, false, true, {.plankHeight = 38}), 0,
                0);
    return canvas;
}

/// headplate [down]: only the line at its right end, and a warm light while pressed.
Canvas paintHeadPlate(const Order& order)
{
    Canvas canvas = order.canvas();
    if (order.has("down"))
    {
        canvas.draw(parts::glow(order.width, order.height * 1.2, order.scale, Colour(0xFFC860), 0.4), 0,
                    -order.height * 0.1);
    }
    const double right = order.width - 0.4;
    const Mask line = canvas.measure(
        [&](double x, double y)
        { return y < 17 || y > topRowHeight - 23 ? -1.0 : std::min(x - right + 3.8, right - x); });
    canvas.paint(colours::ink, canvas.deeper(line, 0));
    parts::goldBevel(canvas, line, 0.8, 3.2);
    return canvas;
}

/// qcashplate [down]: dark green, with place for the amount at the left and the coin at the right.
Canvas paintQCashPlate(const Order& order)
{
    Canvas canvas = order.canvas();
    const Box plate{3, 6, order.width - 6, 57};
    const Mask distances = canvas.measure(shapes::cut(plate, 9));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    parts::goldBevel(canvas, distances, 1, 3.4);
    const float light = order.has("down") ? 0.6F : 1;
    canvas.paint(Material(canvas).vertical({{0, Colour(0x0E2010) * light},
                                            {0.3F, Colour(0x1C3C1A) * light},
                                            {0.85F, Colour(0x2E5C26) * light},
                                            {1, Colour(0x2E5C26) * light}}),
                 canvas.deeper(distances, 4.2));
    return canvas;
}

/// mapdisc: wood with a small sign for each of the three maps. The program lays the large sign of the
/// present one into the middle, and turns a light on the rim to the small one.
Canvas paintMapDisc(const Order& order)
{
    struct Sign
    {
        const char* icon;
        const char* tones;
        double angle;
    };
    constexpr std::array signs{Sign{"castle", "gold", 0}, Sign{"wheat", "wheat", 120},
                               Sign{"treasure-map", "cream", 240}};
    constexpr double signSize = 17;
    Canvas canvas = order.canvas();
    const Point centre = canvas.box().centre();
    const double diameter = std::min(order.width, order.height) - 2;
    canvas.drawCentred(parts::disc(diameter, order.scale, "wood"), centre);
    const double ring = diameter / 2 - 13.5;
    for (const Sign& sign : signs)
    {
        const double angle = sign.angle * std::numbers::pi / 180;
        const Point place{centre.x + ring * std::cos(angle), centre.y + ring * std::sin(angle)};
        Canvas picture = icon(sign.icon, signSize, order.scale,
                              {.tones = iconTones(sign.tones), .outline = 1, .bevel = 1});
        picture.shade(0.72);
        canvas.drawCentred(picture, place);
    }
    return canvas;
}

const Recipe headBar("headbar", paintHeadBar);
const Recipe headPlate("headplate", paintHeadPlate);
const Recipe qCashPlate("qcashplate", paintQCashPlate);
const Recipe mapDisc("mapdisc", paintMapDisc);

} // namespace
} // namespace art
