// Fire, smoke, dust and water, always as loops without a jump, and the other small clips of the maps.

#include "art/paint/Figures.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/Masonry.h"
#include "art/recipes/Particles.h"
#include "art/recipes/Spritesheet.h"
#include "art/tool/Recipe.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

using particles::chance;
using particles::puff;

// Paints one frame of a clip for an order. Each painter that takes an order starts from a fresh
// `order.canvas()`, lays shapes and puffs on it from back to front and returns it. Where something
// moves, its state comes from `order.progress()` alone and nothing is kept between frames, so
// frames can be painted in any sequence. Loops close because a particle's age wraps round, a wave
// returns to its start, or the strength is zero at both ends. `paintStudy` hands its canvas to two
// helpers that draw into it, and the recipes at the end tie each painter to its word.
constexpr double fullTurn = 2 * std::numbers::pi;

/// jets: water that springs from a fountain and falls back.
Canvas paintJets(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point source{order.width / 2, order.height * 0.34};
    for (int i = 0; i < 84; ++i)
    {
        // Every drop lives for one whole clip but starts at its own moment: with an offset of 0.7,
        // progress 0.5 gives an age of 0.2. Progress 0 and 1 give the same age, which closes the
        // loop. `chance` must therefore answer alike for the same arguments in every frame.
        const double age = std::fmod(order.progress() + chance(i, 1), 1);
        const double side = chance(i, 2) * 2 - 1;
        const double x = source.x + side * order.width * 0.4 * age;
        // A throw under gravity, with y growing downwards. For a drop in the middle the bracket
        // peaks at about 0.13 of the height at age 0.29, is back at zero at age 0.58 and ends at
        // -0.65, so the drop dies at 0.34 + 0.65 = 0.99 of the picture. Drops that fly far
        // sideways rise and fall up to a quarter less.
        const double y =
            source.y - order.height * (0.9 * age - 1.55 * age * age) * (1 - std::abs(side) * 0.25);
        const double stretch = 0.9 + 0.5 * chance(i, 3);
        puff(canvas, {x, y}, 1.25 * stretch, Colour(0xE8F8FC), 0.85 * (1 - age * 0.4));
    }
    return canvas;
}

/// falls top|body|bottom: one tile of falling water; its streams run down and begin again.
Canvas paintFalls(const Order& order)
{
    Canvas canvas = order.canvas();
    const int rows = canvas.pixels.rows;
    const Mask streams = noise(canvas.pixels.size(), 2.2 * order.scale, 16 * order.scale, 5, 2);
    // The pattern moves by exactly one tile height in a clip, so the last frame runs into the
    // first.
    const double shift = order.progress() * rows;
    const Mask brightness = canvas.measure(
        [&](double x, double y)
        {
            const int column = std::min(static_cast<int>(x * order.scale), canvas.pixels.cols - 1);
            // The shift is taken away, so a fixed place reads ever higher rows and the water seems
            // to run down. Adding `rows` keeps the value from going negative, since `fmod` keeps
            // the sign and a negative row would be read outside the mask.
            const double row = std::fmod(y * order.scale - shift + rows, rows);
            // Two copies, faded into each other, repeat without a seam.
            const double share = row / rows;
            const double one = streams(static_cast<int>(row) % rows, column);
            // This copy is read half a tile further on. With 100 rows, rows 99 and 0 read 49 and
            // 50 here, so it runs smoothly over the place where `one` jumps. Its own jump lies at
            // row 50.
            const double other = streams(static_cast<int>(row + rows / 2.0) % rows, column);
            // The weight is 1 at both ends of the tile and 0 in its middle, so each copy counts
            // for nothing just where it jumps.
            const double weight = std::abs(share * 2 - 1);
            return 0.55 + 0.32 * (one * (1 - weight) + other * weight);
        });
    const Texture water =
        colourise(brightness, {{0, Colour(0x5AA4BA)}, {0.5F, Colour(0xB0DCE6)}, {1, Colour(0xFFFFFF)}});
    const bool isTop = order.has("top");
    const bool isBottom = order.has("bottom");
    const Mask shape = canvas.measure(
        [&](double x, double y)
        {
            // The water fades out over 18% of the width at either side. In a tile 100 wide, x = 9
            // gives one half.
            const double side = std::clamp(std::min(x, order.width - x) / (order.width * 0.18), 0.0, 1.0);
            // Only the top tile fades in from above, over its upper half. The body stays full to
            // its edges so that tiles can be stacked.
            const double above = isTop ? std::clamp(y / (order.height * 0.5), 0.0, 1.0) : 1;
            return side * above * 0.75;
        });
    // The bottom tile gets no streams, only the spray below.
    if (!isBottom)
    {
        canvas.paint(water, shape);
        return canvas;
    }
    for (int i = 0; i < 26; ++i)
    {
        const double age = std::fmod(order.progress() + chance(i, 1), 1);
        // The cloud spreads with age: a puff is born within the middle half of the width and may
        // drift as far as the edges by the end.
        const double x = order.width * (0.5 + (chance(i, 2) - 0.5) * (0.5 + 0.5 * age));
        // The half sine lifts a puff from 0.8 of the height to 0.25 at half its life and lets it
        // sink back. It has faded to nothing at age 1, so its return to the start isn't seen.
        puff(canvas, {x, order.height * (0.8 - 0.55 * std::sin(age * fullTurn / 2))},
             order.height * (0.1 + 0.12 * age), Colour(0xF4FBFC), 0.55 * (1 - age));
    }
    return canvas;
}

/// splash: water that breaks on a rock.
Canvas paintSplash(const Order& order)
{
    Canvas canvas = order.canvas();
    // Runs 0, 1, 0 over the clip, so the ring widens, shrinks again and meets its first frame.
    const double swell = std::sin(order.progress() * fullTurn / 2);
    const Mask ring = canvas.measure(
        [&](double x, double y)
        {
            const double distance = std::hypot((x - order.width / 2) / (order.width * 0.4),
                                               (y - order.height * 0.76) / (order.height * 0.16));
            // A bell curve round a radius that goes from 0.55 to 0.95. The ring pales as it
            // widens, from 0.77 at rest to 0.07 at its widest.
            return std::exp(-std::pow((distance - 0.55 - 0.4 * swell) * 4, 2)) * 0.7 * (1.1 - swell);
        });
    canvas.paint(Colour(0xEEF8F8), ring);
    for (int i = 0; i < 44; ++i)
    {
        // Offsets reach only 0.4 instead of a whole clip, so the drops start close together and
        // read as one burst, yet each still wraps round within the loop.
        const double age = std::fmod(order.progress() + chance(i, 1) * 0.4, 1);
        const double side = chance(i, 2) * 2 - 1;
        const double height =
            std::sin(age * fullTurn / 2) * (0.35 + 0.35 * chance(i, 3)) * (1 - std::abs(side) * 0.5);
        puff(canvas, {order.width * (0.5 + side * 0.36 * age), order.height * (0.76 - height)},
             1.5 + chance(i, 4), Colour(0xF4FCFC), 0.8 * (1 - age));
    }
    return canvas;
}

/// surf: a strip of foam that runs up, spreads and sinks away.
Canvas paintSurf(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    const Mask torn = material.bumps(7, 3, 3);
    const Mask line = material.bumps(26, 5, 2);
    const double time = order.progress();
    // The front moves from a quarter to three quarters of the height and doesn't come back. What
    // hides the jump at the end of the clip is `strength`, which is zero at both ends, so the two
    // belong together.
    const double front = order.height * (0.25 + 0.5 * time);
    const double strength = std::sin(time * fullTurn / 2);
    const Mask foam = canvas.measure(
        [&](double x, double y)
        {
            // At the right and lower border the product can reach the size of the mask, so the
            // index is held to the last row and column.
            const int row = std::min(static_cast<int>(y * order.scale), torn.rows - 1);
            const int column = std::min(static_cast<int>(x * order.scale), torn.cols - 1);
            // Positive above the front, where the wave has already passed, and negative ahead of
            // it. The noise bends the front so that it isn't a straight line.
            const double behind = front + line(row, column) * order.height * 0.1 - y;
            const double crest = std::exp(-std::pow(behind / 2.2, 2));
            // Lace lies only behind the front and thins out: half a picture height further back, a
            // whole 1 has been taken off, and only the highest bumps could remain. The fine noise
            // decides where the holes are.
            const double lace =
                behind > 0 ? std::clamp(torn(row, column) + 0.35 - behind / (order.height * 0.5), 0.0, 1.0)
                           : 0;
            const double ends = std::clamp(std::min(x, order.width - x) / (order.width * 0.2), 0.0, 1.0);
            return (crest * 0.95 + lace * 0.8) * ends * strength;
        });
    // Just behind the front, crest and lace can add up to 1.75, so the coverage is capped at 1.
    canvas.paint(Colour(0xF4FBFA), cv::min(foam, 1));
    return canvas;
}

/// flag [tone=…]: a pennant in the wind.
Canvas paintFlag(const Order& order)
{
    Canvas canvas = order.canvas();
    canvas.draw(masonry::pennant(order.height - 2, order.scale, iconTones(order.option("tone", "red")),
                                 order.progress()),
                2, 1);
    return canvas;
}

/// beckon ICON [down]: a golden sign that comes and goes, or that points down with its tip at the
/// lower edge.
Canvas paintBeckon(const Order& order)
{
    Canvas canvas = order.canvas();
    // 1 at both ends of the clip and 0 halfway.
    const double beat = 0.5 + 0.5 * std::cos(order.progress() * fullTurn);
    // Pointing down, the sign keeps its size and moves; otherwise it stays centred and swells
    // between 0.8 and 0.94 of the shorter side.
    const double size = std::min(order.width, order.height) * (order.has("down") ? 0.98 : 0.8 + 0.14 * beat);
    const Canvas sign = icon(
        order.word(0), size, order.scale,
        {.tones = iconTones("gold"), .outline = 2, .bevel = 2.8, .turnDegrees = order.number("turn", 0)});
    const double x = (order.width - size) / 2;
    // With `down`, the sign travels between 2 points below the upper edge, at beat 1, and 2 points
    // above the lower edge, at beat 0. A picture of 40 by 60 gives a size of 39.2 and a y from 2
    // to 18.8. This needs a picture more than 4 points taller than the sign.
    const double y = order.has("down") ? order.height - size - 2 - (order.height - size - 4) * beat
                                       : (order.height - size) / 2;
    // The glow is a tenth larger than the sign, so it starts a twentieth further up and left to
    // share its centre. It goes first to lie beneath.
    canvas.draw(parts::glow(size * 1.1, size * 1.1, order.scale, Colour(0xFFC840), 0.5 + 0.3 * beat),
                x - size * 0.05, y - size * 0.05);
    canvas.drawWithShadow(sign, x, y);
    return canvas;
}

/// A globe that turns once in a run of the clip, in a golden ring.
void paintGlobe(Canvas& canvas, Point centre, double radius, double progress)
{
    // The map of lands is 128 columns round the equator and 64 rows from pole to pole.
    constexpr int girth = 128;
    const Mask lands = noise({girth, girth / 2}, 26, 18, 23, 3);
    const Mask distances = canvas.measure(shapes::circle(centre, radius));
    const Mask tones = canvas.measure(
        [&](double x, double y)
        {
            const double across = (x - centre.x) / radius;
            const double down = (y - centre.y) / radius;
            // The square of how far the ball's surface bulges towards the viewer, in radii. It is
            // zero at the rim and negative outside, where the root below would fail.
            const double depth = 1 - across * across - down * down;
            if (depth <= 0)
            {
                return 0.0;
            }
            // Turns the place on the disc into a longitude, as a share of a full turn. The visible
            // half spans -0.25 to 0.25 before progress is added, and taking off the floor below
            // wraps it round the map.
            const double turn = std::atan2(across, std::sqrt(depth)) / fullTurn + progress;
            const double column = (turn - std::floor(turn)) * girth;
            // The factor 0.49 instead of 0.5 keeps the row between 0.01 and 0.99 of the map, so it
            // never leaves the mask at the poles.
            const int row = static_cast<int>((down * 0.49 + 0.5) * lands.rows);
            // The seam lies in the sea.
            const double coast = std::min(1.0, std::min(column, girth - column) / 12);
            // The values 1 and 0.25 are keys for the colours of land and sea further down; change
            // them together.
            return (lands(row, static_cast<int>(column)) - 0.05) * coast > 0.1 ? 1.0 : 0.25;
        });
    const Mask light = canvas.measure(
        [&](double x, double y) {
            // Brightest, at 1.25, up and left of the centre. On the far rim, 1.64 radii away, it
            // is about 0.02, so it doesn't turn negative on the ball.
            return 1.25 -
                   0.75 * std::hypot(x - centre.x + radius * 0.4, y - centre.y + radius * 0.5) / radius;
        });
    // The order counts: ink at the bottom, the gold ring over it, the globe last.
    canvas.paint(colours::ink, canvas.deeper(distances, -2));
    parts::goldBevel(canvas, distances, -1.6, 0);
    canvas.paint(shaded(colourise(tones, {{0.25F, Colour(0x3E86C8)}, {1, Colour(0xE4C874)}}), light),
                 canvas.deeper(distances, 0.3));
}

/// A glass flask whose contents glow and throw bubbles.
void paintFlask(Canvas& canvas, Point foot, const std::string& tone, double progress)
{
    // `foot` is the middle of the flask's base. The progress may run past 1, since the sine and
    // `fmod` both wrap.
    constexpr double size = 15;
    const Tones& tones = iconTones(tone);
    const double beat = 0.55 + 0.25 * std::sin(progress * fullTurn);
    // The glow is 30 points square and reaches from 22.5 above the foot to 7.5 below, so its
    // middle is the middle of the flask.
    canvas.draw(parts::glow(size * 2, size * 2, canvas.scale, tones.light, beat), foot.x - size,
                foot.y - size * 1.5);
    canvas.draw(icon("round-bottom-flask", size, canvas.scale, {.tones = tones, .outline = 1}),
                foot.x - size / 2, foot.y - size);
    for (int i = 0; i < 4; ++i)
    {
        // Four bubbles a quarter of a clip apart keep the stream even. Each rises 13 points from
        // the neck, shrinks and is gone at age 1.
        const double age = std::fmod(progress + i / 4.0, 1);
        puff(canvas, {foot.x + std::sin(i * 2.4 + age * 5) * 2, foot.y - size - age * 13}, 1.3 - age * 0.5,
             mix(tones.light, colours::white, 0.4F), 1 - age);
    }
}

/// study: a turning globe on its stand between glowing flasks.
Canvas paintStudy(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point globe{order.width - 24, 20};
    const double ground = order.height - 8;
    // The wide pass in ink comes first and the narrow one in gold covers its middle, which leaves
    // an outline of 0.7 points on each side of the pole.
    for (const double width : {3.6, 2.2})
    {
        const Colour colour = width > 3 ? colours::ink : colours::gold;
        canvas.paint(colour,
                     shapes::rounded({globe.x - width / 2, globe.y + 8, width, ground - globe.y - 9}, 1));
        canvas.paint(colour, shapes::ellipse({globe.x, ground - 1}, 5 + width, 1 + width * 0.6));
    }
    // The pole starts inside the globe's radius of 10, so the globe must come after it to hide its
    // upper end.
    paintGlobe(canvas, globe, 10, order.progress());
    paintFlask(canvas, {globe.x - 17, ground}, "green", order.progress());
    // Half a clip ahead of the green flask, so one glows brightest while the other is dimmest.
    paintFlask(canvas, {globe.x + 12, ground + 3}, "violet", order.progress() + 0.5);
    return canvas;
}

/// diggings: half a house on dug earth, with planks and a barrel, the ground of a building site.
Canvas paintDiggings(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point centre{order.width / 2, 114};
    // A diamond of 132 by 70 points. The bumps are added to its distances, not to its coverage, so
    // they push the outline in and out and leave the inside whole.
    const Mask earth = canvas.measure(shapes::convex({{centre.x - 66, centre.y},
                                                      {centre.x, centre.y - 35},
                                                      {centre.x + 66, centre.y},
                                                      {centre.x, centre.y + 35}})) +
                       Material(canvas).bumps(11, 3) * 3;
    canvas.paint(terrain::tinted(terrain::surface(canvas, "dirt", 6), Colour(1.02F, 0.92F, 0.76F)),
                 smoothStep(0, 5, earth));
    constexpr int wallsHalfUp = 1;
    Canvas house =
        Spritesheet("widelands/tribes/buildings/productionsites/empire/bakery", "build").frame(wallsHalfUp);
    // The pixels are wrapped anew with this order's scale, so that the sizes after it count in
    // this picture's points.
    house = Canvas(house.pixels, order.scale).trimmed().fitted(106, 100).sharpened(0.3);
    // Placed by its lower edge, 24 points below the diamond's centre, whatever height the fitting
    // left. Planks and barrel follow because they stand in front.
    canvas.draw(house, centre.x - 52, centre.y + 24 - house.height());
    canvas.drawWithShadow(icon("planks", 34, order.scale, {.tones = iconTones("wood"), .outline = 1.2}), 24,
                          112, {.right = 1, .down = 1, .blur = 1});
    const Canvas barrel = sources::wesnoth("items/barrel").trimmed().mirrored().fitted(200, 20);
    canvas.draw(barrel, 118, 110);
    return canvas;
}

/// surfrock: a rock in the breakers.
Canvas paintSurfRock(const Order& order)
{
    Canvas canvas = order.canvas();
    // The tall rock on the left goes first and the low one on the right overlaps it. Both stand on
    // the same line at 0.9 of the height.
    for (const int side : {-1, 1})
    {
        Canvas rock = sources::wesnoth(side < 0 ? "scenery/rock4" : "scenery/rock2").trimmed().mirrored();
        rock = rock.fitted(order.width * 0.62, order.height * (side < 0 ? 0.8 : 0.5));
        canvas.draw(rock, order.width / 2 + side * order.width * 0.16 - rock.width() / 2,
                    order.height * 0.9 - rock.height());
    }
    const Mask foam = canvas.measure(shapes::ellipse({order.width / 2, order.height * 0.86},
                                                     order.width * 0.46, order.height * 0.13)) +
                      Material(canvas).bumps(7, 4) * 2.5;
    // Painted after the rocks so that the foam washes over their feet. Only a band along the
    // ragged edge of the ellipse is filled.
    canvas.paint(Colour(0xEAF6F6), canvas.band(foam, 0, 2.6) * 0.85);
    return canvas;
}

// The painters above are reached only through these objects, so a new one needs its line here too.
const Recipe jets("jets", paintJets);
const Recipe falls("falls", paintFalls);
const Recipe splash("splash", paintSplash);
const Recipe surf("surf", paintSurf);
const Recipe flag("flag", paintFlag);
const Recipe beckon("beckon", paintBeckon);
const Recipe study("study", paintStudy);
const Recipe diggings("diggings", paintDiggings);
const Recipe surfRock("surfrock", paintSurfRock);

} // namespace
} // namespace art
