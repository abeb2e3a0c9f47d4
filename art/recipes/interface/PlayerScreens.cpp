// The players' own screens: medals, and the knight who wears their equipment.

#include "art/paint/Figures.h"
#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/tool/Recipe.h"

#include <opencv2/core.hpp>

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// doll: a knight in half shadow before the armoury's wall, with room round him for his equipment.
Canvas paintDoll(const Order& order)
{
    Canvas canvas =
        parts::panel(order.width, order.height, order.scale,
                     {.filling = "stone", .corner = 12, .iron = 0, .rivets = false, .brightness = 0.5});
    // The glow is larger than the panel and starts outside it: its middle falls at 0.65 - 0.25 =
    // 0.4 of the width and 0.65 - 0.3 = 0.35 of the height, up and left of the centre, in keeping
    // with the shading of the knight below.
    canvas.drawLight(parts::glow(order.width * 1.3, order.height * 1.3, order.scale, Colour(0xD89048), 0.55),
                     -order.width * 0.25, -order.height * 0.3);
    Canvas knight = sources::wesnoth("portraits/humans/royal-guard").trimmed();
    // The scale has to be set before fitting, so that the sizes given to fitted() and read back
    // from width() and height() count in the points of this order.
    knight.scale = order.scale;
    knight =
        knight.fitted(order.width, order.height * 0.94).sharpened().graded(0.8, 1.05, 0.95, Colour(0xFFE0B8));
    // The light comes from the upper left and leaves the rest in shadow.
    knight.shade(
        [&](double x, double y)
        { return std::clamp(1.1 - 0.75 * x / knight.width() - 0.4 * y / knight.height(), 0.16, 1.0); });
    // Centred, with 4 points left below him. In a picture 400 high, a knight who fills his 0.94 is
    // 376 high, so his top lies at 400 - 376 - 4 = 20.
    const Point place{(order.width - knight.width()) / 2, order.height - knight.height() - 4};
    canvas.drawShadow(knight, place.x, place.y, {.right = 26, .down = 10, .blur = 16, .strength = 0.75});
    canvas.draw(knight, place.x, place.y);
    return canvas;
}

/// slot ICON: the faint outline of what belongs into an empty place.
Canvas paintSlot(const Order& order)
{
    Canvas canvas = order.canvas();
    canvas.paint(Texture(Material(canvas).named("dark") * 1.2),
                 canvas.deeper(shapes::cut(canvas.box(), 4), 0));
    canvas.drawCentred(
        icon(order.word(0), order.width * 0.74, order.scale, {.tones = iconTones("leather"), .outline = 1}),
        canvas.box().centre(), 0.45);
    return canvas;
}

/// One end of a medal's ribbon, from behind it to the lower edge, with a notch.
void paintRibbonEnd(Canvas& canvas, Point top, double side)
{
    constexpr double half = 7.5;
    const double foot = top.x + side * 10;
    const double end = canvas.height() - 1.5;
    const Mask cloth = canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_move_to(context, top.x - half, top.y);
            cairo_line_to(context, top.x + half, top.y);
            // The outer corner ends 3 points above the inner one, as on a strip that swings
            // outwards. For side 1 the right corner is the outer one, for side -1 the left. The
            // middle is pulled up 5 points, which cuts the notch.
            cairo_line_to(context, foot + half, end - (side > 0 ? 3 : 0));
            cairo_line_to(context, foot, end - 5);
            cairo_line_to(context, foot - half, end - (side > 0 ? 0 : 3));
            cairo_fill(context);
        });
    const Mask inside = terrain::distanceTo(cloth, canvas.scale);
    const Tones& red = buttonTones("red");
    canvas.paint(colours::ink, cloth);
    canvas.paint(Material(canvas).vertical({{0.6F, red.dark}, {0.82F, red.light}, {1, red.middle}}),
                 canvas.deeper(inside, 1.2));
    canvas.paint(colours::gold, canvas.band(inside, 2.4, 3.6));
}

/// medal TONES [text=…]: a medal with a laurel wreath on a ribbon.
Canvas paintMedal(const Order& order)
{
    constexpr int teeth = 26;
    Canvas canvas = order.canvas();
    const double radius = std::min(order.width, order.height) * 0.45;
    // The disc sits at the top edge, not in the middle, so that the rest of the height is left for
    // the ribbon.
    const Point centre{order.width / 2, radius + 0.5};
    for (const int side : {-1, 1})
    {
        // The ribbon ends start near the disc's centre and are painted first; the disc then hides
        // their upper part.
        paintRibbonEnd(canvas, {centre.x + side * 4, centre.y}, side);
    }
    const Tones& tones = iconTones(order.word(0));
    const Mask distances = canvas.measure(
        [&](double x, double y)
        {
            const double angle = std::atan2(y - centre.y, x - centre.x);
            // The cosine lets the edge swing between radius - 1.4 and radius. The number of teeth
            // has to be whole, or the pattern would break on the left, where atan2 jumps from pi
            // to -pi.
            return radius - 0.7 + 0.7 * std::cos(angle * teeth) - std::hypot(x - centre.x, y - centre.y);
        });
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    const Texture metal =
        Material(canvas).slanting({{0, tones.light}, {0.45F, tones.middle}, {1, tones.dark}});
    parts::bevel(canvas, distances, 1, radius * 0.24, metal);
    // Starts a little deeper than the bevel ends, so that a thin line of ink remains between rim
    // and field: with a radius of 40 the rim ends at 9.6 and the field begins at 10.4.
    canvas.paint(Texture(metal * 0.62), canvas.deeper(distances, radius * 0.26));
    canvas.drawCentred(icon("laurels", radius * 1.62, order.scale, {.tones = tones, .outline = 0.8}), centre);
    canvas.drawCentred(lettering(order.option("text"), order.scale,
                                 {.font = "text",
                                  .size = radius * 0.95,
                                  .fill = {{0, colours::white}, {1, colours::cream}},
                                  .outline = 1.6}),
                       centre);
    return canvas;
}

/// badge TONES "TEXT": a small cut plate with a word.
Canvas paintBadge(const Order& order)
{
    Canvas canvas = order.canvas();
    const Tones& tones = buttonTones(order.word(0));
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), order.height * 0.22));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    parts::goldBevel(canvas, distances, 0.8, 2.4);
    // The layers share one distance mask and go inwards: ink from 0, gold from 0.8 to 2.4, the
    // coloured field from 3. The gaps let the ink show as thin lines.
    canvas.paint(Material(canvas).vertical({{0, tones.light}, {0.4F, tones.middle}, {1, tones.dark}}),
                 canvas.deeper(distances, 3));
    canvas.drawCentred(
        letteringWithin(
            order.word(1), order.width - 6, order.scale,
            {.font = "text", .size = order.height * 0.62, .fill = {{0, colours::cream}}, .outline = 1}),
        canvas.box().centre());
    return canvas;
}

const Recipe doll("doll", paintDoll);
const Recipe slot("slot", paintSlot);
const Recipe medal("medal", paintMedal);
const Recipe badge("badge", paintBadge);

} // namespace
} // namespace art
