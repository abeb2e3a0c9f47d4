// What flies onto a unit that is hit, and how it bursts there. Everything goes to the right; the
// program mirrors and turns it.

#include "art/paint/Icon.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/recipes/Particles.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

namespace art
{
namespace
{

using particles::chance;
using particles::puff;

// In radians; half of it is used below for sines that rise from 0 and return to 0.
constexpr double fullTurn = 2 * std::numbers::pi;

/// A flash that is thin at its ends.
void streak(Canvas& canvas, Point from, Point to, double thickness, Colour halo, double opacity)
{
    const Point way{to.x - from.x, to.y - from.y};
    // At least 1, so that equal ends don't lead to a division by zero; the width is then 0
    // everywhere and nothing is painted.
    const double length = std::max(1.0, std::hypot(way.x, way.y));
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            // The share of the way at which the spot lies, 0 at the start and 1 at the end, and
            // below it the distance sideways from the line.
            const double along = ((x - from.x) * way.x + (y - from.y) * way.y) / (length * length);
            const double across = std::abs((x - from.x) * way.y - (y - from.y) * way.x) / length;
            // The sine gives full thickness halfway and none at the ends. Clamping keeps spots
            // beyond the ends at 0, and the test below keeps such a width out of the division.
            const double width =
                thickness * std::max(0.0, std::sin(std::clamp(along, 0.0, 1.0) * fullTurn / 2));
            return width <= 0.01 ? 0.0 : std::exp(-std::pow(across / width, 2)) * opacity;
        });
    // The strength serves as colour and as opacity. White appears only above 0.6, so a streak with
    // an opacity of 0.4 is all halo and has no bright core.
    canvas.paint(colourise(strength, {{0, halo}, {0.6F, halo}, {1, colours::white}}), strength);
}

// Twelve puffs fly outwards in a flattened ring, fire or dust. The age runs from 0 to 1: the puffs
// grow with it and are gone at 1. It must not be negative because of the root, nor above 1, where
// the opacity would turn negative.
void burst(Canvas& canvas, Point place, double size, double age, bool isDust)
{
    const Colour light = isDust ? Colour(0xE0CCA4) : Colour(0xFFF0B0);
    const Colour dark = isDust ? Colour(0x8A7050) : Colour(0xE07018);
    for (int i = 0; i < 12; ++i)
    {
        const double angle = i * fullTurn / 12 + chance(i, 1);
        // The root makes the puffs fast at first and slow later: the factor is 0.15 at age 0,
        // already 0.525 at 0.25, and 0.9 at 1. Chance is given the puff's number and not the age,
        // so that a puff keeps its direction between frames.
        const double way = size * (0.15 + 0.75 * std::sqrt(age)) * (0.6 + 0.5 * chance(i, 2));
        const Point centre{place.x + std::cos(angle) * way,
                           place.y + std::sin(angle) * way * 0.62 - age * size * 0.15};
        // The darker puff goes first, a little lower and larger, so that it shows as shade under
        // the light one.
        puff(canvas, {centre.x + 1, centre.y + 2}, size * (0.13 + 0.13 * age), dark, 0.7 * (1 - age));
        puff(canvas, centre, size * (0.11 + 0.12 * age), light, 0.85 * (1 - age));
    }
}

// Eleven stones are thrown up and fall again while they drift to the sides, with the age from 0 to
// 1.
void rubble(Canvas& canvas, Point place, double size, double age)
{
    for (int i = 0; i < 11; ++i)
    {
        const double side = chance(i, 3) * 2 - 1;
        // The height follows 1.5a - 1.7a²: highest at an age of about 0.44, back at the start at
        // about 0.88, and slightly below it at 1. Screen heights grow downwards, hence the minus.
        const Point centre{place.x + side * size * age,
                           place.y - size * (1.5 * age - 1.7 * age * age) * (0.5 + 0.6 * chance(i, 4))};
        const double radius = size * (0.035 + 0.04 * chance(i, 5));
        // The larger circle of ink below leaves an outline of 0.9. Both circles stay opaque until
        // an age of about 0.58 and then fade together.
        canvas.paint(colours::ink, canvas.deeper(canvas.measure(shapes::circle(centre, radius + 0.9)), 0) *
                                       std::min(1.0, 2.4 * (1 - age)));
        canvas.paint(Colour(0xA89C88), canvas.deeper(canvas.measure(shapes::circle(centre, radius)), 0) *
                                           std::min(1.0, 2.4 * (1 - age)));
    }
}

/// A shaft with head and feathers that flies from the left and sticks.
void missile(Canvas& canvas, Point tip, double length, double thickness, const Tones& head)
{
    // From and to are shares of the length behind the tip: 1 is the tail, 0 the tip. From has to
    // be the larger one, or the width would be negative.
    const auto line = [&](double from, double to, double width, Colour colour)
    {
        canvas.paint(colour,
                     shapes::rounded({tip.x - length * from, tip.y - width / 2, length * (from - to), width},
                                     width / 2));
    };
    // Ink first and 1.6 thicker, which leaves 0.8 on each side of the shaft, the same as round the
    // head.
    line(1, 0.04, thickness + 1.6, colours::ink);
    line(0.99, 0.05, thickness, Colour(0xB8824A));
    const Mask point = canvas.measure(shapes::convex({{tip.x - length * 0.16, tip.y - thickness * 1.7},
                                                      {tip.x, tip.y},
                                                      {tip.x - length * 0.16, tip.y + thickness * 1.7}}));
    canvas.paint(colours::ink, canvas.deeper(point, -0.8));
    canvas.paint(head.middle, canvas.deeper(point, 0));
    const Mask feathers = canvas.measure(shapes::convex({{tip.x - length, tip.y - thickness * 1.5},
                                                         {tip.x - length * 0.84, tip.y},
                                                         {tip.x - length, tip.y + thickness * 1.5}}));
    canvas.paint(Colour(0xF0E4D0), canvas.deeper(feathers, 0));
}

/// A curved cut that follows the blade.
void slash(Canvas& canvas, Point centre, double radius, double progress, Colour halo)
{
    // The front of the cut in radians, where positive angles point downwards. It runs from -0.9,
    // at the upper right, to 1.6, just past straight down, and arrives at a progress of about
    // 0.59; right after that the fading begins.
    const double head = -0.9 + 2.5 * std::min(1.0, progress * 1.7);
    const double fade = progress < 0.6 ? 1 : 1 - (progress - 0.6) / 0.4;
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double angle = std::atan2(y - centre.y, x - centre.x);
            const double behind = head - angle;
            // The trail is 2 radians long. Its angles lie between -2.9 and 1.6, so they never
            // cross the jump of atan2 at the left; a longer trail or another start would need care
            // there.
            if (behind < 0 || behind > 2)
            {
                return 0.0;
            }
            const double width = radius * 0.2 * std::pow(1 - behind / 2, 0.8);
            const double distance = std::hypot(x - centre.x, y - centre.y) - radius * 0.8;
            // The trail thins to nothing at its end, and the lower bound of 0.4 keeps the division
            // valid there. The strength can reach 1.3, which widens the white core; as an opacity
            // it is limited to 1 below.
            return std::exp(-std::pow(distance / std::max(0.4, width), 2)) * (1 - behind / 2) * fade * 1.3;
        });
    canvas.paint(colourise(strength, {{0, halo}, {0.5F, halo}, {0.9F, colours::white}}),
                 cv::min(strength, 1));
}

/// strike thrust|arrow|slash|charge|lance|cannonball|blast|stone|sweep|pick|crates [px=… py=…]: the
/// effect hits at (px, py).
Canvas paintStrike(const Order& order)
{
    Canvas canvas = order.canvas();
    const std::string kind = order.word(0);
    const double time = order.progress();
    const Point hit{order.number("px", order.width / 2), order.number("py", order.height / 2)};
    const double size = std::min(order.width, order.height);
    // The first half of the time is the flight, the second the aftermath. At a time of 0.75 flown
    // is 1 and age is 0.5.
    const double flown = std::min(1.0, time / 0.5);
    const double age = std::clamp((time - 0.5) / 0.5, 0.0, 1.0);
    if (kind == "thrust")
    {
        // The front moves from the hit to half a width beyond it while the rear follows more
        // slowly, from 0.5 to 0.3 of the width before it. The burst grows with the flight and so
        // starts from nothing.
        streak(canvas, {hit.x - order.width * 0.5 * (1 - flown * 0.4), hit.y},
               {hit.x + order.width * 0.5 * flown, hit.y}, size * 0.1, Colour(0x9CD0FF), 1 - age);
        burst(canvas, hit, size * 0.5 * flown, std::max(0.2, time), false);
    }
    else if (kind == "arrow")
    {
        // The tip stops 8 points past the hit, so that the arrow sticks in it. The white trail
        // fades during the flight and is gone on arrival.
        missile(canvas, {hit.x - order.width * 0.4 * (1 - flown) + 8, hit.y}, order.width * 0.44, 2.2,
                iconTones("steel"));
        streak(canvas, {0, hit.y}, {hit.x, hit.y}, 2.5, Colour(0xFFFFFF), 0.4 * (1 - flown));
    }
    else if (kind == "slash")
    {
        slash(canvas, {hit.x - size * 0.1, hit.y}, size * 0.52, time, Colour(0xBFE2FF));
    }
    else if (kind == "charge")
    {
        burst(canvas, {hit.x, hit.y + size * 0.12}, size * 0.5, std::max(0.08, time), true);
        rubble(canvas, {hit.x, hit.y + size * 0.1}, size * 0.45, time);
    }
    else if (kind == "lance")
    {
        // The tip passes the hit halfway through the flight, at a time of 0.25, and stops about
        // 0.4 of the width behind it.
        const double tip = hit.x + order.width * 0.45 * (2 * flown - 1) * 0.9;
        streak(canvas, {tip - order.width * 0.62, hit.y}, {tip, hit.y}, size * 0.2, Colour(0xFFD860),
               1 - age * 0.8);
        puff(canvas, {tip - 4, hit.y}, size * 0.26, Colour(0xFFFBE0), 0.9 * (1 - age));
    }
    else if (kind == "cannonball")
    {
        if (time < 0.45)
        {
            const double way = time / 0.45;
            // The square makes the ball fall faster and faster. Halfway it is 20 points left of
            // the hit and has covered a quarter of the height; it lands 8 points below the hit.
            // The picture is returned here, as nothing bursts before the landing.
            const Point ball{hit.x - 40 * (1 - way), hit.y * way * way + 8};
            streak(canvas, {ball.x - 24, ball.y - 66}, ball, 7, Colour(0xFFB050), 0.6);
            canvas.paint(colours::ink, shapes::circle(ball, 9));
            puff(canvas, {ball.x - 3, ball.y - 3}, 3, Colour(0xC8CCD4), 0.8);
            return canvas;
        }
        const double after = (time - 0.45) / 0.55;
        burst(canvas, hit, size * 0.42, std::max(0.1, after), false);
        // The dust runs 0.2 ahead of the fire and is held at 1, where it is invisible; beyond 1
        // its opacity would be negative.
        burst(canvas, {hit.x, hit.y - size * 0.08}, size * 0.34, std::min(1.0, after + 0.2), true);
        puff(canvas, hit, size * 0.2, Colour(0xFFF6D0), std::max(0.0, 1 - after * 2.6));
        rubble(canvas, hit, size * 0.5, after);
    }
    else if (kind == "blast")
    {
        burst(canvas, hit, size * 0.5, std::max(0.06, time), false);
        puff(canvas, hit, size * 0.3 * (1 - time * 0.5), Colour(0xFFF4C0), std::max(0.0, 1 - time * 1.8));
        burst(canvas, {hit.x, hit.y - size * 0.1}, size * 0.42, std::min(1.0, time + 0.25), true);
    }
    else if (kind == "stone")
    {
        burst(canvas, {hit.x, hit.y + size * 0.1}, size * 0.42, std::max(0.08, time), true);
        rubble(canvas, {hit.x, hit.y + size * 0.08}, size * 0.5, time);
    }
    else if (kind == "sweep")
    {
        slash(canvas, hit, size * 0.55, time, Colour(0xFFC850));
        // A second, smaller cut follows 0.08 behind the first; until then its progress is held at
        // 0.
        slash(canvas, hit, size * 0.42, std::max(0.0, time - 0.08), Colour(0xFF7A30));
    }
    else if (kind == "pick")
    {
        slash(canvas, {hit.x - size * 0.3, hit.y + size * 0.1}, size * 0.55, time, Colour(0xE8E8E8));
        burst(canvas, {hit.x, hit.y + size * 0.2}, size * 0.45, std::max(0.1, time), true);
    }
    else if (kind == "crates")
    {
        const Canvas crate = icon("wooden-crate", size * 0.62, order.scale,
                                  {.tones = iconTones("wood"), .outline = 1.2, .turnDegrees = time * 300});
        // The crate flies from 0.14 to 0.64 of the width, whatever px says, in a low arc of 4
        // points. It goes on turning while it fades, and the burst has no size until it has
        // landed.
        canvas.drawCentred(
            crate, {order.width * (0.14 + 0.5 * flown), hit.y - std::sin(flown * fullTurn / 2) * 4}, 1 - age);
        burst(canvas, hit, size * 0.6 * (age > 0 ? 1 : 0), std::max(0.1, age), true);
    }
    else
    {
        // An unknown kind stops the order with an error instead of giving an empty picture.
        throw std::runtime_error("nobody strikes with '" + kind + "'");
    }
    return canvas;
}

const Recipe strike("strike", paintStrike);

} // namespace
} // namespace art
