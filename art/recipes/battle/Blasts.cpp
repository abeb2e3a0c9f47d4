/*
 * Paints clouds, fire, flashes, sparks, sword strokes, trails and flying stones onto a canvas that
 * the caller hands in. Dust, smoke and fireballs take one path: ring turns an age and a seed into
 * puffs, and addCloud shades them with a ramp. The other effects measure a strength or shape for
 * the pixels and paint it with a colour. Nothing is kept between calls, so an effect is animated
 * by calling it again with a greater age, from 0 towards 1, and the same seed; another seed would
 * scatter its pieces anew.
 */
#include "art/recipes/battle/Blasts.h"

#include "art/paint/Material.h"
#include "art/paint/Particles.h"

#include <algorithm>
#include <cmath>

namespace art::blasts
{
namespace
{

using particles::chance;

// In these ramps 0 is the lit side and 1 the deepest shade, because addCloud looks them up with 1
// - light.
const Ramp dustColours{{0, Colour(0xFFF8E4)}, {0.5F, Colour(0xE2CDA4)}, {1, Colour(0x9E835C)}};
const Ramp smokeColours{{0, Colour(0xF4F0EA)}, {0.45F, Colour(0xBDB8B2)}, {1, Colour(0x605C5C)}};
const Ramp sootColours{{0, Colour(0xA8988A)}, {0.45F, Colour(0x5E524C)}, {1, Colour(0x1E1816)}};
const Ramp fireColours{{0, Colour(0xFFFCE0)},
                       {0.3F, Colour(0xFFD24A)},
                       {0.6F, Colour(0xF07A18)},
                       {1, Colour(0x8E1E08)}};

/// Puffs round a place that drift apart and rise.
std::vector<Puff> ring(Point place, double size, double age, int count, int seed)
{
    std::vector<Puff> puffs;
    // The root makes the burst fast at first and slow later: at an age of 0.25 the puffs have
    // already covered half of their spread.
    const double spread = std::sqrt(age);
    for (int i = 0; i < count; ++i)
    {
        // Each puff gets its own slice of the circle and a chance place within it, so the cloud
        // stays closed all round yet looks uneven.
        const double angle = (i + chance(i, seed)) * fullTurn / count;
        const double way = size * (0.12 + 0.6 * spread) * (0.55 + 0.6 * chance(i, seed + 1));
        // Two factors work against each other, so puffs swell and then shrink: before the chance
        // factor, the radius is about 0.22 of the size at age 0, 0.28 at 0.25 and 0.21 at 1.
        const double radius =
            size * (0.2 + 0.16 * spread) * (0.7 + 0.5 * chance(i, seed + 2)) * (1.12 - age * 0.55);
        // The circle is flattened to 0.45 to look as if it lay on the ground. Up is negative y, so
        // the last term lifts each puff with age, by its own amount.
        const Point centre{place.x + std::cos(angle) * way,
                           place.y + std::sin(angle) * way * 0.45 - size * age * 0.35 * chance(i, seed + 3)};
        puffs.push_back({centre, radius});
        for (int small = 0; small < 3; ++small)
        {
            // The index i * 3 + small is different for each small ball, so no two share their
            // chance numbers. With them, ring returns four balls for each one counted.
            const double turn = fullTurn * chance(i * 3 + small, seed + 4);
            puffs.push_back(
                {{centre.x + std::cos(turn) * radius * 0.7, centre.y + std::sin(turn) * radius * 0.7},
                 radius * (0.4 + 0.25 * chance(i * 3 + small, seed + 5))});
        }
    }
    return puffs;
}

} // namespace

void addCloud(Canvas& canvas, const std::vector<Puff>& puffs, const Ramp& colours, double opacity, int seed)
{
    // This skips the costly loop over pixels and puffs for a cloud that cannot be seen, such as
    // the soot of a young fireball.
    if (opacity <= 0.01)
    {
        return;
    }
    const Mask wobble = Material(canvas).bumps(7, seed, 2);
    // Each puff is a ball with smaller balls on it; the nearest one to the eye is seen.
    Mask light(canvas.pixels.size(), 0.F);
    Mask cover(canvas.pixels.size(), 0.F);
    for (int row = 0; row < light.rows; ++row)
    {
        for (int column = 0; column < light.cols; ++column)
        {
            // Puffs are in canvas units, so the middle of the pixel is converted by the scale.
            const double x = (column + 0.5) / canvas.scale;
            const double y = (row + 0.5) / canvas.scale;
            // The noise is added to the distance from a puff's centre, which frays the round
            // outlines.
            const double shift = 0.14 * wobble(row, column);
            double highest = -1;
            double thickness = 0;
            for (const Puff& puff : puffs)
            {
                const double right = (x - puff.centre.x) / puff.radius;
                const double down = (y - puff.centre.y) / puff.radius;
                const double away = std::hypot(right, down) + shift;
                // Outside the ball there is no surface, and the root below would be taken of a
                // negative number.
                if (away >= 1)
                {
                    continue;
                }
                // Height of a unit ball above this pixel: 0.8 at a distance of 0.6, and 1 over the
                // centre.
                const double up = std::sqrt(1 - away * away);
                thickness += up;
                // Since up is relative to each ball, it is multiplied by the radius before
                // comparing: a ball of radius 10 at 0.5 stands 5 high and hides one of radius 4 at
                // its top.
                if (up * puff.radius > highest)
                {
                    highest = up * puff.radius;
                    // The light comes from the upper left, as both right and down lower it. Over
                    // the centre of a ball it is about 0.61.
                    light(row, column) = static_cast<float>(
                        std::clamp(0.52 - 0.34 * right - 0.5 * down + 0.22 * (up - 0.6), 0.0, 1.0));
                }
            }
            // Thickness adds up over all puffs at this pixel, so overlaps close quickly while
            // single rims stay thin: 0.5 covers about 0.43, and 1 covers fully.
            cover(row, column) =
                static_cast<float>(std::min(1.0, 1.2 * thickness * thickness + 0.25 * thickness));
        }
    }
    // Only the light is blurred, to soften the jumps where one ball gives way to the next; the
    // cover keeps its outline.
    blur(light, 0.7 * canvas.scale, 0.7 * canvas.scale);
    canvas.paint(colourise(1 - light, colours), cover * opacity);
}

void addDust(Canvas& canvas, Point place, double size, double age, int seed)
{
    // The cloud keeps its full opacity of 0.88 until an age of about 0.47, then fades to nothing
    // at 1.
    addCloud(canvas, ring(place, size, age, 9, seed), dustColours, std::min(1.0, 1.9 * (1 - age)) * 0.88,
             seed);
}

void addSmoke(Canvas& canvas, Point place, double size, double age, int seed)
{
    // Fewer puffs than dust, and the fading starts at half the age.
    addCloud(canvas, ring(place, size, age, 7, seed), smokeColours, std::min(1.0, 2 * (1 - age)) * 0.92,
             seed);
}

void addFireball(Canvas& canvas, Point place, double size, double age, int seed)
{
    // Soot appears from an age of 0.15 and is complete at about 0.48, while the fire is already
    // fading.
    const double soot = std::clamp((age - 0.15) * 3, 0.0, 1.0);
    // The soot is painted first and lies behind the fire, which uncovers it while burning out. At
    // an age of 0.5 the soot is full and the fire down to 0.4.
    addCloud(canvas, ring({place.x, place.y - size * 0.12 * age}, size * 1.05, age, 11, seed), sootColours,
             soot * std::min(1.0, 2.2 * (1 - age)), seed);
    // The fire's age is held at 0.12 or more, so it starts already opened, and it is gone at about
    // 0.68. ring uses the seeds up to 5 above its own, so adding 7 keeps the two clouds from
    // sharing numbers.
    addCloud(canvas, ring(place, size * (1 - 0.3 * age), std::max(0.12, age * 0.8), 9, seed + 7), fireColours,
             std::clamp(1.5 - 2.2 * age, 0.0, 1.0), seed + 1);
}

void addFlames(Canvas& canvas, Box place, int seed)
{
    const double cell = std::min(place.width, place.height) * 0.3 * canvas.scale;
    // The cells are about twice as high as wide, which gives upright tongues; their size follows
    // the shorter side of the box.
    const Mask licks = noise(canvas.pixels.size(), cell * 0.7, cell * 1.5, seed, 3);
    const Mask heat = canvas.measure(
        [&](double x, double y)
        {
            const double up = (place.bottom() - y) / place.height;
            const double lick = licks(static_cast<int>(y * canvas.scale), static_cast<int>(x * canvas.scale));
            const double across = std::abs(x - place.centre().x) / (place.width / 2) * (1 + 0.1 * lick);
            // Half an ellipse limits the height of the fire, highest in the middle. The max keeps
            // the root valid outside the box.
            const double crown = 0.94 * std::sqrt(std::max(0.0, 1 - across * across));
            // This rounds off the bottom: in the middle the fire is full almost from the ground,
            // while at the sides it begins only about 0.09 up.
            const double foot = std::clamp(up * 9 + 0.6 - 1.4 * across * across, 0.0, 1.0);
            // The noise moves the tips: in the middle they end at about 0.7 of the height where
            // lick is 0, and beyond the top where it is 1.
            const double body = std::clamp((crown * (0.74 + 0.42 * lick) - up) * 1.7, 0.0, 1.0) * foot;
            return body * (0.74 - 0.3 * up + 0.2 * std::clamp(lick, -1.5, 1.5));
        });
    // Heat above a sixth is already at full opacity, so only the outermost rim is transparent.
    canvas.paint(colourise(heat, {{0, Colour(0xC42A08)},
                                  {0.22F, Colour(0xF0640C)},
                                  {0.5F, Colour(0xFFAE22)},
                                  {0.8F, Colour(0xFFE87A)},
                                  {1, Colour(0xFFFBDC)}}),
                 cv::min(heat * 6, 1) * 0.96);
}

void addFlash(Canvas& canvas, Point place, double size, Colour halo, double strength, int seed)
{
    if (strength <= 0.01)
    {
        return;
    }
    const Mask glow = canvas.measure(
        [&](double x, double y)
        {
            const double angle = std::atan2(y - place.y, x - place.x);
            // The least reach in any direction, which leaves a round core between the rays.
            double reach = 0.34;
            for (int ray = 0; ray < 9; ++ray)
            {
                // The remainder folds the difference into half a turn either way, so a ray also
                // spreads across the place where atan2 jumps.
                const double lean =
                    std::remainder(angle - (ray + 0.7 * chance(ray, seed)) * fullTurn / 9, fullTurn);
                // The longest ray wins instead of adding up, so neighbouring rays keep their
                // points. A lean of 0.1 leaves about 0.55 of a ray's length, 0.2 only 0.09.
                reach = std::max(reach, (0.55 + 0.45 * chance(ray, seed + 1)) * std::exp(-lean * lean * 60));
            }
            const double away = std::hypot(x - place.x, y - place.y) / (size * reach);
            // Full strength holds up to a fifth of the reach, then falls evenly to 0 at its end.
            return std::clamp(1.25 - away * 1.25, 0.0, 1.0) * strength;
        });
    canvas.paint(
        colourise(glow, {{0, halo}, {0.35F, mix(halo, colours::white, 0.5F)}, {0.7F, colours::white}}),
        cv::min(glow * 2.2, 1));
}

void addSparks(Canvas& canvas, Point place, double size, double age, Colour colour, int seed)
{
    if (age <= 0.1 || age >= 1)
    {
        return;
    }
    for (int i = 0; i < 14; ++i)
    {
        const double angle = (i + chance(i, seed)) * fullTurn / 14;
        const auto at = [&](double time)
        {
            // Sparks shoot out fast and slow down with the root of time, while the last term pulls
            // them down ever faster.
            const double way = size * (0.2 + 0.8 * std::sqrt(time)) * (0.25 + 0.8 * chance(i, seed + 1));
            return Point{place.x + std::cos(angle) * way,
                         place.y + std::sin(angle) * way * 0.8 + size * 0.45 * time * time};
        };
        const Point head = at(age);
        // The tail is the spark's own place 0.16 earlier, so the streak follows its curve and
        // shortens as it slows. Time stops at 0, as the root needs.
        const Point tail = at(std::max(0.0, age - 0.16));
        const double thickness = 2.2 * (1 - age) + 0.4;
        // The coloured stroke comes first and the thinner white core on top of it.
        for (const bool isCore : {false, true})
        {
            canvas.paint(isCore ? colours::white : colour,
                         canvas.drawMask(
                             [&](cairo_t* context)
                             {
                                 cairo_set_line_cap(context, CAIRO_LINE_CAP_ROUND);
                                 cairo_set_line_width(context, isCore ? thickness * 0.45 : thickness);
                                 cairo_move_to(context, head.x, head.y);
                                 cairo_line_to(context, tail.x, tail.y);
                                 cairo_stroke(context);
                             }) *
                             std::min(1.0, 2.5 * (1 - age)));
        }
    }
}

void addSlash(Canvas& canvas, const Slash& slash, Colour colour, double opacity)
{
    // 1 at the sharp outer edge, falling to 0 at the inner one.
    const Mask depth = canvas.measure(
        [&](double x, double y)
        {
            const double angle = std::atan2(y - slash.centre.y, x - slash.centre.x) * 360 / fullTurn;
            // Angles are in degrees and head must be greater than tail. The remainder finds how
            // far the angle lies behind the head, whichever way it wraps.
            const double behind = std::remainder(slash.head - angle, 360);
            // Share is 1 at the head and 0 at the tail. Values below -20 are really long ways
            // behind: with head 30 and tail -170, the tail's own angle gives -160, which becomes
            // 200 and a share of 0. From -20 to 0 the point lies ahead of the head and is dropped.
            const double share = 1 - (behind < -20 ? behind + 360 : behind) / (slash.head - slash.tail);
            if (share < 0 || share > 1)
            {
                return 0.0;
            }
            // The blade is pointed at both ends and widest at a share of about 0.65, nearer to the
            // head.
            const double width = slash.thickness * std::sin(std::pow(share, 1.6) * fullTurn / 2);
            const double inwards = slash.radius - std::hypot(x - slash.centre.x, y - slash.centre.y);
            if (inwards < -0.5 || inwards > width)
            {
                return 0.0;
            }
            // The first factor smooths the outer edge, the second fades inwards, the last fades
            // towards the tail. The 0.01 avoids dividing by a width of 0.
            return std::min(1.0, (inwards + 0.5) * canvas.scale) * (1 - inwards / (width + 0.01)) *
                   std::sqrt(share);
        });
    canvas.paint(colourise(depth, {{0, colour},
                                   {0.45F, colour},
                                   {0.75F, mix(colour, colours::white, 0.8F)},
                                   {0.9F, colours::white}}),
                 cv::min(depth * 1.3, 1) * opacity);
}

void addTrail(Canvas& canvas, Point from, Point to, double thickness, Colour colour, double opacity)
{
    const Point way{to.x - from.x, to.y - from.y};
    // A length of at least 1 avoids dividing by 0 when both points are the same; along is then 0
    // and nothing shows.
    const double length = std::max(1.0, std::hypot(way.x, way.y));
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            // How far the pixel lies along the way, 0 at from and 1 at to, found by projecting it
            // onto the line.
            const double along = ((x - from.x) * way.x + (y - from.y) * way.y) / (length * length);
            if (along < 0 || along > 1)
            {
                return 0.0;
            }
            const double across = std::abs((x - from.x) * way.y - (y - from.y) * way.x) / length;
            // It widens towards what flies and closes round it.
            const double half = thickness / 2 * along * std::sqrt(std::min(1.0, (1 - along) * 7));
            // The 0.5 spreads the border over one unit. Strength grows with along, so halfway the
            // middle line has 0.5.
            return std::clamp(half - across + 0.5, 0.0, 1.0) * along;
        });
    canvas.paint(colour, strength * opacity);
}

void addRubble(Canvas& canvas, Point place, double size, double age, const Tones& tones, int seed)
{
    for (int i = 0; i < 13; ++i)
    {
        // The stones share the range from -1 to 1 in even slots, so they fly to both sides.
        const double side = 2 * (i + chance(i, seed)) / 13 - 1;
        const double jump = 0.5 + 0.7 * chance(i, seed + 1);
        // The arc peaks at an age of about 0.46 and is back at its starting height at 0.91, after
        // which the stone drops lower still.
        const Point centre{place.x + side * size * (0.15 + 0.85 * age),
                           place.y - size * jump * (2.1 * age - 2.3 * age * age) +
                               size * 0.12 * (chance(i, seed + 4) - 0.3)};
        // Stones keep their size for two thirds of the time and then shrink away.
        const double radius = size * (0.035 + 0.055 * chance(i, seed + 2)) * std::min(1.0, 3 * (1 - age));
        const double turn = age * 9 * (chance(i, seed + 3) - 0.5) + i;
        const auto corner = [&](int number)
        {
            const double angle = turn + number * fullTurn / 5;
            // Each corner has its own reach, so the five-sided stones are uneven, and number % 5
            // keeps the chance index within the stone's own five.
            const double reach = radius * (0.75 + 0.4 * chance(i * 5 + number % 5, seed));
            return Point{centre.x + std::cos(angle) * reach, centre.y + std::sin(angle) * reach};
        };
        const Mask stone =
            canvas.measure(shapes::convex({corner(0), corner(1), corner(2), corner(3), corner(4)}));
        // The ink reaches 0.7 beyond the stone, so the fill painted after it leaves an outline.
        canvas.paint(colours::ink, canvas.deeper(stone, -0.7));
        const Mask light = canvas.measure(
            [&](double x, double y) { return 0.5 + (x - centre.x + 1.4 * (y - centre.y)) / (radius * 2.6); });
        canvas.paint(colourise(cv::min(cv::max(light, 0), 1), tones.ramp()), canvas.deeper(stone, 0));
    }
}

} // namespace art::blasts
