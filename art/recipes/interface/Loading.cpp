// The loading screen, the first picture that a player sees.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <algorithm>

namespace art
{
namespace
{

// Two recipes paint a loading screen and its bar. The scene is built from back to front on one
// canvas: hill and sky, an evening tint, clouds, a glow, the knight, then a dark ground, so the
// order of the calls decides what covers what. The bar comes as two pictures from one function,
// trough or gold, which measure the same outline and so fit together at equal size. Lengths are in
// picture units; only the cloud noise is indexed in pixels.
constexpr double barTop = 760;

/// Long clouds of an evening: the sun below the horizon lights them from underneath.
void paintEveningClouds(Canvas& canvas, double from, double to)
{
    const double scale = canvas.scale;
    // Made in pixels, so its lengths are multiplied by the scale to keep the clouds' proportions
    // at any resolution.
    const Mask heights = noise(canvas.pixels.size(), 210 * scale, 34 * scale, 12, 6);
    const int step = static_cast<int>(4 * scale);
    const Mask light = canvas.measure(
        [&](double x, double y)
        {
            // Back from picture units to pixels; the minimum keeps the last column within the
            // mask.
            const int column = std::min(static_cast<int>(x * scale), heights.cols - 1);
            const int row = std::min(static_cast<int>(y * scale), heights.rows - 1);
            const int above = std::max(0, row - step);
            const int below = std::min(heights.rows - 1, row + step);
            // A cloud's underside has more cloud above than below and turns bright: a difference
            // of 0.5 gives 0.9, while even cloud stays at 0.45, the second colour below.
            return 0.45 + 0.9 * (heights(above, column) - heights(below, column));
        });
    // Fades the clouds in over 90 units and out over 130: from 10 to 330 they are full only
    // between 100 and 200.
    const Mask window = canvas.measure(
        [&](double, double y)
        { return std::clamp((y - from) / 90, 0.0, 1.0) * std::clamp((to - y) / 130, 0.0, 1.0); });
    canvas.paint(colourise(light, {{0, Colour(0x5A4A78)},
                                   {0.45F, Colour(0xB8708A)},
                                   {0.8F, Colour(0xFFC08A)},
                                   {1, Colour(0xFFE8B8)}}),
                 smoothStep(-0.2, 0.75, heights).mul(window) * 0.8);
}

/// The painted castle on its hill, with more sky above it.
void paintHill(Canvas& canvas)
{
    Canvas landscape = sources::landscape("landscape-castle");
    // Both need one scale, or the sizes below would not be comparable.
    landscape.scale = canvas.scale;
    const double height = canvas.height() * 0.86;
    const Canvas hill =
        landscape.resized(landscape.width() * height / landscape.height(), height).sharpened();
    // Of the surplus width 66% is lost on the left: a hill 400 units too wide starts at -264.
    const double left = -(hill.width() - canvas.width()) * 0.66;
    // The painting's own sky goes on above it.
    canvas.draw(hill.cropped({0, 0, hill.width(), 40}).resized(hill.width(), canvas.height() - height + 2),
                left, 0);
    // Comes after the sky, whose strip is 2 units too tall, and so hides the seam.
    canvas.draw(hill, left, canvas.height() - height);
}

/// loadingscene: a knight before his castle in the evening.
Canvas paintLoadingScene(const Order& order)
{
    Canvas canvas = order.canvas();
    paintHill(canvas);
    // Warm near the horizon, blue above.
    canvas.tint(Material(canvas).vertical({{0, Colour(0x2A3A66)},
                                           {0.18F, Colour(0x6A5C88)},
                                           {0.32F, Colour(0xF0A468)},
                                           {0.42F, Colour(0xFFC07C)},
                                           {0.55F, Colour(0xC08A58)},
                                           {1, Colour(0x4A3428)}}) *
                1.45);
    // Follows the tint, which would otherwise recolour the clouds.
    paintEveningClouds(canvas, 10, 330);
    canvas.drawLight(parts::glow(760, 420, order.scale, Colour(0xFFB050), 0.42), 40, 130);

    Canvas knight = sources::wesnoth("portraits/humans/grand-knight").trimmed();
    knight.scale = order.scale;
    const Canvas rider = knight.fitted(620, 620).sharpened(0.4).graded(1.05, 1.04, 0.96, Colour(0xFFE8CC));
    canvas.drawWithShadow(rider, -8, 300, {.right = 10, .down = 6, .blur = 14, .strength = 0.5});

    // Calm, dark ground for the bar and its text.
    const Mask shade = canvas.measure(
        [](double, double y) {
            // Reaches 0.465 at 685, 0.93 at 770 and 1 at 900. It is laid over the knight's lower
            // part too.
            return 0.93 * std::clamp((y - 600) / 170, 0.0, 1.0) + 0.07 * std::clamp((y - 830) / 70, 0.0, 1.0);
        });
    canvas.paint(Colour(0x140B06), smoothStep(0, 1, shade));
    return canvas;
}

/// loadingbar [trough]: ornate frame, or the glowing gold in it.
Canvas paintLoadingBar(const Order& order)
{
    Canvas canvas = order.canvas();
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), 12));
    const Material material(canvas);
    constexpr double rim = 6.5;
    if (order.has("trough"))
    {
        canvas.paint(colours::ink, canvas.deeper(distances, 0));
        parts::goldBevel(canvas, distances, 1, 5);
        canvas.paint(
            material.vertical({{0, Colour(0x080402)}, {0.5F, Colour(0x1E120A)}, {1, Colour(0x3A2416)}}),
            canvas.deeper(distances, 5.8));
        for (const double x : {rim, order.width - rim})
        {
            canvas.drawCentred(parts::rivet(9, order.scale), {x, order.height / 2});
        }
        return canvas;
    }
    const Texture gold = material.vertical({{0.18F, Colour(0xFFF6C8)},
                                            {0.35F, Colour(0xFFD468)},
                                            {0.55F, Colour(0xE89A2C)},
                                            {0.82F, Colour(0x9A5210)}});
    // The outer 6.5 units stay empty for the frame; the trough's dark filling starts at 5.8,
    // slightly farther out, so it still shows as a thin line round the gold.
    canvas.paint(shaded(gold, 1 + material.bumps(9, 6) * 0.05), canvas.deeper(distances, rim));
    return canvas;
}

const Recipe loadingScene("loadingscene", paintLoadingScene);
const Recipe loadingBar("loadingbar", paintLoadingBar);

} // namespace
} // namespace art
