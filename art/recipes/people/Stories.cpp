// Activities and the players' own screens: gift boxes, medals, towns, the knight who wears equipment.

#include "art/paint/Figures.h"
#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <opencv2/core.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>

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
    canvas.drawLight(parts::glow(order.width * 1.3, order.height * 1.3, order.scale, Colour(0xD89048), 0.55),
                     -order.width * 0.25, -order.height * 0.3);
    Canvas knight = sources::wesnoth("portraits/humans/royal-guard").trimmed();
    knight.scale = order.scale;
    knight =
        knight.fitted(order.width, order.height * 0.94).sharpened().graded(0.8, 1.05, 0.95, Colour(0xFFE0B8));
    // The light comes from the upper left and leaves the rest in shadow.
    knight.shade(
        [&](double x, double y)
        { return std::clamp(1.1 - 0.75 * x / knight.width() - 0.4 * y / knight.height(), 0.16, 1.0); });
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

/// townslot [lit]: the place of one of the player's towns.
Canvas paintTownSlot(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "parchment", .corner = 9, .iron = 0, .rivets = false});
    if (order.has("lit"))
    {
        canvas.draw(parts::frame(order.width, order.height, order.scale, 7, 9), 0, 0);
        canvas.drawLight(parts::glow(order.width, order.height, order.scale, Colour(0xFFC040), 0.35), 0, 0);
    }
    return canvas;
}

/// medal TONES [text]: a medal with laurels, or a plate for a level.
Canvas paintMedal(const Order& order)
{
    Canvas canvas = order.canvas();
    const double size = std::min(order.width, order.height) * 0.86;
    const Point centre{order.width / 2, size * 0.52};
    for (const int side : {-1, 1})
    {
        const Shape ribbon = shapes::convex({{centre.x + side * 3 - 7, centre.y},
                                             {centre.x + side * 3 + 7, centre.y},
                                             {centre.x + side * 12 + 7, order.height - 1},
                                             {centre.x + side * 12 - 7, order.height - 1}});
        canvas.paint(colours::ink, canvas.deeper(ribbon, -1));
        canvas.paint(buttonTones("red").middle, ribbon);
    }
    const Tones& tones = iconTones(order.word(0));
    const Mask distances = canvas.measure(shapes::circle(centre, size / 2));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    const Texture metal =
        Material(canvas).slanting({{0, tones.light}, {0.45F, tones.middle}, {1, tones.dark}});
    parts::bevel(canvas, distances, 1, size * 0.14, metal);
    canvas.paint(Texture(metal * 0.92), canvas.deeper(distances, size * 0.16));
    if (const std::string text = order.option("text"); !text.empty())
    {
        canvas.drawCentred(
            lettering(text, order.scale,
                      {.font = "text", .size = size * 0.56, .fill = {{0, colours::cream}}, .outline = 1.4}),
            centre);
    }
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
const Recipe townSlot("townslot", paintTownSlot);
const Recipe medal("medal", paintMedal);
const Recipe badge("badge", paintBadge);

} // namespace
} // namespace art
