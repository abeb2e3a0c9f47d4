// The loading screen, the first picture that a player sees.

#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

constexpr double barTop = 760;

/// The painted castle on its hill, widened by sky above and meadow below.
Canvas paintLoadingScene(const Order& order)
{
    Canvas canvas = order.canvas();
    Canvas landscape =
        Canvas::read(sources::file("wesnoth/data/core/images/story/landscape-castle.jpg").string());
    landscape.scale = order.scale;
    // Evening light: warm near the horizon, blue above.
    const double height = order.height * 0.86;
    // The width follows from the height, so the painting keeps its proportions at 86 percent of
    // the ordered height.
    const Canvas hill =
        landscape.resized(landscape.width() * height / landscape.height(), height).sharpened();
    // Two thirds of the surplus width falls off on the left: with a hill 300 wider than the order,
    // left is -198 and 102 are lost on the right.
    const double left = -(hill.width() - order.width) * 0.66;
    // The painting's own sky goes on above it.
    canvas.draw(hill.cropped({0, 0, hill.width(), 40}).resized(hill.width(), order.height - height + 2), left,
                0);
    // The hill has to come after the sky. The stretched strip reaches 2 units below the hill's top
    // edge, and the hill covers that overlap, so no gap shows between them.
    canvas.draw(hill, left, order.height - height);

    const Texture light = Material(canvas).vertical({{0, Colour(0x2A3A66)},
                                                     {0.18F, Colour(0x6A5C88)},
                                                     {0.32F, Colour(0xF0A468)},
                                                     {0.42F, Colour(0xFFD08C)},
                                                     {0.55F, Colour(0xC08A58)},
                                                     {1, Colour(0x4A3428)}});
    for (int y = 0; y < canvas.pixels.rows; ++y)
    {
        for (int x = 0; x < canvas.pixels.cols; ++x)
        {
            cv::Vec4f& pixel = canvas.pixels(y, x);
            for (int channel = 0; channel < 3; ++channel)
            {
                // The factor 1.45 lets strong light brighten the painting, not just darken it. The
                // cap is needed because 0.8 under a light of 1 would become 1.16. The fourth
                // channel stays as it is.
                pixel[channel] = std::min(1.F, pixel[channel] * light(y, x)[channel] * 1.45F);
            }
        }
    }
    canvas.drawLight(parts::glow(760, 420, order.scale, Colour(0xFFB050), 0.42), 40, 130);

    Canvas knight = sources::wesnoth("portraits/humans/grand-knight").trimmed();
    knight.scale = order.scale;
    const Canvas rider = knight.fitted(620, 620).sharpened(0.4).graded(1.05, 1.04, 0.96, Colour(0xFFE8CC));
    canvas.drawShadow(rider, -8, 300, {.right = 10, .down = 6, .blur = 14, .strength = 0.5});
    canvas.draw(rider, -8, 300);

    // Calm, dark ground for the bar and its text.
    const Mask shade = canvas.measure([](double, double y) { return std::clamp((y - 600) / 170, 0.0, 1.0); });
    // The shade is 0 down to y = 600, half at 685 and full from 770 on. Coming last, it darkens
    // the rider's lower part too, and at 0.93 a trace of the picture still shows through.
    canvas.paint(Colour(0x140B06), smoothStep(0, 1, shade) * 0.93);
    return canvas;
}

/// loadingbar [trough]: ornate frame, or the glowing gold in it.
Canvas paintLoadingBar(const Order& order)
{
    Canvas canvas = order.canvas();
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), 12));
    const Material material(canvas);
    // Shared by both pictures: the rivets sit this far from the ends, and the gold starts this
    // deep. The trough's dark floor starts at 5.8, so 0.7 of it stays visible around the gold.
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
    canvas.paint(shaded(gold, 1 + material.bumps(9, 6) * 0.05), canvas.deeper(distances, rim));
    return canvas;
}

const Recipe loadingScene("loadingscene", paintLoadingScene);
const Recipe loadingBar("loadingbar", paintLoadingBar);

} // namespace
} // namespace art
