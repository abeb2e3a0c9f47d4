// The scene of the opening story that plays indoors.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/people/Regalia.h"
#include "art/recipes/people/Scene.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// A tall window with evening light in it.
void drawWindow(Canvas& canvas, Box window)
{
    // Positive inside the window and growing inwards. From half a width below the top, only the
    // distance to the sides counts; above that the factor 0.8 stretches the arch upwards. A window
    // 60 wide at y 34 starts its arch at y 64 and peaks at 64 - 30 / 0.8 = 26.5, higher than its
    // own box.
    const Shape outline = [=](double x, double y)
    {
        const double half = window.width / 2;
        const double arch =
            half - std::hypot(x - window.centre().x, std::min(0.0, y - window.y - half) * 0.8);
        return std::min(arch, window.bottom() - y);
    };
    // One measurement serves all three coats. The widest goes first, and each later one leaves a
    // rim of the one before, which makes the frame.
    const Mask depth = canvas.measure(outline);
    canvas.paint(Colour(0x2A2018), canvas.deeper(depth, -7));
    canvas.paint(Colour(0x6C5A48), canvas.deeper(depth, -5));
    canvas.paint(Material(canvas).vertical(
                     {{0, Colour(0xFFF4C8)}, {0.45F, Colour(0xFFC468)}, {0.7F, Colour(0xD87838)}}),
                 canvas.deeper(depth, 0));
    // The remainder is the distance to the nearest multiple of 17, so two sets of slanting lines
    // cross in lozenges. They count from the corner of the canvas, not from the window.
    const Mask lead = canvas.measure(
        [](double x, double y)
        { return 0.9 - std::min(std::abs(std::remainder(x + y, 17)), std::abs(std::remainder(x - y, 17))); });
    canvas.paint(Colour(0x4A3020), canvas.deeper(lead, 0).mul(canvas.deeper(depth, 0)) * 0.8);
}

/// A narrow red cloth that ends in a point.
Canvas hangingBanner(double width, double height, double scale)
{
    Canvas cloth(width, height, scale);
    // A banner of 34 by 130 has straight sides down to 113 and its point at (17, 130).
    const Mask depth = cloth.measure(shapes::convex(
        {{0, 0}, {width, 0}, {width, height - width * 0.5}, {width / 2, height}, {0, height - width * 0.5}}));
    cloth.paint(Material(cloth).vertical({{0, Colour(0xC03424)}, {1, Colour(0x6A120E)}}),
                cloth.deeper(depth, 0));
    cloth.paint(colours::gold, cloth.band(depth, 1.5, 3.5));
    cloth.drawCentred(icon("crown", width * 0.66, scale, {.outline = 1}), {width / 2, height * 0.4});
    return cloth;
}

/// A table along the lower edge, under a red cloth with a golden hem.
void drawTable(Canvas& canvas, double top)
{
    const Mask board = canvas.measure([=](double, double y) { return y - top; });
    canvas.paint(Material(canvas).vertical({{0.8F, Colour(0xB83426)},
                                            {0.87F, Colour(0x8C1E16)},
                                            {0.9F, Colour(0x5C0E0C)},
                                            {1, Colour(0x380808)}}),
                 canvas.deeper(board, 0));
    // The waves begin 30 points under the edge; higher up the factor 1 leaves the hall as it is.
    // The hem follows after the shading and so keeps an even gold.
    const Mask folds =
        canvas.measure([=](double x, double y)
                       { return y < top + 30 ? 1 : 1 + 0.22 * std::cos(x / 9 + std::sin(x / 31) * 2); });
    canvas.shade(folds);
    parts::goldBevel(canvas, board, 27, 31);
}

/// scenethrone: in his hall the king gives away his sword.
Canvas paintThrone(const Order& order)
{
    Scene scene(order, sources::landscape("landscape-plain"), 1, 0, 0);
    Canvas& canvas = scene.canvas;
    canvas.paint(terrain::tinted(Material(canvas).stone(4) * 0.62, Colour(1.1F, 0.94F, 0.78F)));
    canvas.shade([&](double x, double y)
                 { return 1.25 - 0.7 * std::hypot((x - 288) / 420, (y - 150) / 330); });
    // The middles lie at 108, 288 and 468. The beams below rely on that first middle and on the
    // spacing of 180.
    for (const double x : {78.0, 258.0, 438.0})
    {
        drawWindow(canvas, {x, 34, 60, 190});
    }
    for (const double x : {6.0, 178.0, 358.0, 530.0})
    {
        // The depth runs from 0 at the sides to 20 on the axis, and the shading by it makes the
        // shaft look round.
        const Mask column = canvas.measure([&](double px, double) { return 20 - std::abs(px - x - 20); });
        canvas.paint(shaded(Material(canvas).stone(9) * 0.95, smoothStep(-4, 30, column) * 1.2),
                     canvas.deeper(column, 0));
    }
    for (const double x : {198.0, 378.0})
    {
        const Canvas cloth = hangingBanner(34, 130, order.scale);
        canvas.drawWithShadow(cloth, x - 17, 20, {.right = 3, .down = 3, .blur = 4});
    }
    // Light falls through the windows into the dusty air.
    canvas.paint(Colour(0xFFD890), canvas.measure(
                                       [&](double x, double y)
                                       {
                                           // A beam starts at y 60 in the middle of each window
                                           // and moves 45 points to the right for every 100 down.
                                           // It fades to nothing 44 points from its axis and at y
                                           // 473.
                                           const double beam = std::remainder(x - 108 - (y - 60) * 0.45, 180);
                                           return 0.28 * std::clamp(1 - std::abs(beam) / 44, 0.0, 1.0) *
                                                  std::clamp(1.1 - y / 430, 0.0, 1.0) * (y > 60 ? 1 : 0);
                                       }));
    // He comes before the table, so that its cloth covers what reaches below 415.
    scene.addPerson("dwarves/lord", {142, 500}, 368);
    drawTable(canvas, 415);
    scene.light({384, 420}, 420, 110, Colour(0xFFD880), 0.55);
    const Canvas sword = longSword(300, order.scale).turned(-5);
    // The size is asked after the turn, so the sword is centred on (384, 426) whatever its angle.
    canvas.drawWithShadow(sword, 384 - sword.width() / 2, 426 - sword.height() / 2,
                          {.right = 3, .down = 5, .blur = 3});
    return scene.framed();
}

const Recipe throne("scenethrone", paintThrone);

} // namespace
} // namespace art
