// A knight at full gallop, seen from the side.

#include "art/paint/Particles.h"
#include "art/recipes/people/Rider.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// `size` is that of a pixel of the rider's portrait, in points.
void drawRider(Canvas& canvas, Point hooves, double size, double phase)
{
    Canvas knight = rider::inGallop(phase);
    knight.scale = canvas.scale;
    canvas.draw(knight.resized(rider::width * size, rider::height * size).sharpened(0.3),
                hooves.x - rider::middle * size, hooves.y - rider::ground * size);
}

/// gallop: the knight crosses the picture from left to right; the dust that he raises settles behind him.
Canvas paintGallop(const Order& order)
{
    constexpr double size = 0.24;
    constexpr double reach = 104;
    constexpr double crossing = 25;
    constexpr double framesPerStride = 7;
    constexpr int clouds = 44;
    constexpr int cloudsPerFrame = 3;
    Canvas canvas = order.canvas();
    const double ground = order.height - 9;
    const double way = (order.width + 2 * reach) / crossing;
    const double x = way * (order.frame + 1) - reach;
    const double settled = std::clamp((order.frames - order.frame) / 5.0, 0.0, 1.0);
    std::vector<particles::Billow> dust;
    for (int i = 0; i < clouds; ++i)
    {
        // Each cloud stays where a hoof has struck, rises a little and thins out. It grows from the ground
        // upwards.
        const int struck = order.frame * cloudsPerFrame - i;
        const double age = static_cast<double>(i) / clouds;
        const double spread = std::sqrt(age);
        const double radius = 4 + (8 + 18 * particles::chance(struck, 3)) * spread;
        const double rise = std::max(2 + (6 + 30 * particles::chance(struck, 1)) * spread, radius * 1.1 - 4);
        dust.push_back(
            {.centre = {x + 30 - way * i / cloudsPerFrame - 24 * particles::chance(struck, 2), ground - rise},
             .radius = radius,
             .density = 0.42 * std::min(1.0, age * 8 + 0.3) * std::pow(1 - age, 1.4) * settled,
             .kind = struck & 7});
    }
    canvas.draw(particles::cloud(canvas, dust, {Colour(0xF6E6C2), Colour(0xD0B486), Colour(0x8E7248)}), 0, 0);
    const Mask shadow = canvas.measure(shapes::ellipse({x, ground}, 76, 7));
    canvas.paint(colours::black, smoothStep(0, 5, shadow) * 0.35);
    drawRider(canvas, {x, ground}, size, order.frame / framesPerStride);
    return canvas;
}

/// runner: the same knight in place, over the loading bar.
Canvas paintRunner(const Order& order)
{
    Canvas canvas = order.canvas();
    drawRider(canvas, {order.width * 0.5, order.height - 3}, order.width / 830, order.progress());
    return canvas;
}

const Recipe gallop("gallop", paintGallop);
const Recipe runner("runner", paintRunner);

} // namespace
} // namespace art
