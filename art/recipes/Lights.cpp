// Everything that shines: rays, rings, sparks and spinners. Clips run from progress 0 to 1.

#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

// Paints shining things by first measuring how strong the light is at every point and only then
// colouring it. A painter adds up soft lines, beads or stars into one mask, with `softly` and in
// part `sparkAt` as the profiles, and hands it to `paintLight` with the colours that `lightNamed`
// finds. Sums may pass 1, which makes crossings burn out to the core colour. Moving clips depend
// only on `order.progress()`, and no state passes from frame to frame. Rays, sparkle, glow frame
// and arc don't read the progress and look the same in each frame.
constexpr double fullTurn = 2 * std::numbers::pi;

// The halo colours weak and middling light, the core only the strongest.
struct Light
{
    Colour core;
    Colour halo;
};

// An unknown name is no error: it falls through to the warm tone at the end, which is also how
// "gold" gets its colours.
Light lightNamed(const std::string& name)
{
    if (name == "green")
    {
        return {Colour(0xE8FFC0), Colour(0x66D83A)};
    }
    if (name == "blue")
    {
        return {Colour(0xEAF6FF), Colour(0x4AA8FF)};
    }
    if (name == "red")
    {
        return {Colour(0xFFE0C8), Colour(0xFF4428)};
    }
    if (name == "white")
    {
        return {Colour(0xFFFFFF), Colour(0xD8E4FF)};
    }
    return {Colour(0xFFFBE0), Colour(0xFFB830)};
}

/// Paints brightness as light: the halo's colour, white hot where it is strongest.
void paintLight(Canvas& canvas, const Mask& strength, const Light& light)
{
    // Up to 0.55 the colour stays the pure halo and only the coverage grows; from there it moves
    // towards the core. A strength of 0.3 is thus halo at 30%, and 1 is solid core.
    const Texture tones = colourise(strength, {{0, light.halo}, {0.55F, light.halo}, {1, light.core}});
    canvas.paint(tones, cv::min(strength, 1));
}

// A bell curve: 1 at distance 0, about 0.37 at `width` and 0.02 at twice that. The distance is
// squared, so signed distances serve as well. The width mustn't be zero, or the middle becomes 0 /
// 0.
double softly(double distance, double width)
{
    return std::exp(-distance * distance / (width * width));
}

/// A four-pointed star.
double sparkAt(double x, double y, double size)
{
    // An arm loses its brightness evenly until it ends at `size`, and grows thinner on the way,
    // from 0.108 of the size at the centre to 0.018 at the tip. The 1.2 keeps the width above zero
    // there.
    const double horizontal =
        std::max(0.0, 1 - std::abs(x) / size) * softly(y, size * 0.09 * (1.2 - std::abs(x) / size));
    const double vertical =
        std::max(0.0, 1 - std::abs(y) / size) * softly(x, size * 0.09 * (1.2 - std::abs(y) / size));
    // Both arms and the round core each give 1 in the centre, so a star reaches 3 there and is
    // white hot.
    return horizontal + vertical + softly(std::hypot(x, y), size * 0.24);
}

/// rays: soft beams round a centre; the program turns them.
Canvas paintRays(const Order& order)
{
    Canvas canvas = order.canvas();
    const double radius = std::min(order.width, order.height) / 2;
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double distance = std::hypot(x - order.width / 2, y - order.height / 2) / radius;
            const double angle = std::atan2(y - order.height / 2, x - order.width / 2);
            // Two waves of 12 and 7 beams overlap, so the beams differ in strength. Both counts
            // must be whole numbers, or a seam would show on the left where `atan2` jumps. The
            // weights add up to 1, which keeps the sum between 0 and 1.
            const double beams = 0.5 + 0.32 * std::cos(angle * 12) + 0.18 * std::cos(angle * 7 + 1.3);
            // The clamp also guards the power: a negative base with a broken exponent gives no
            // number. The same goes for the `max` below.
            const double fade = std::pow(std::clamp(1 - distance, 0.0, 1.0), 1.2);
            return fade * (0.75 * std::pow(std::max(0.0, beams), 2.2) + 0.35 * std::pow(fade, 2));
        });
    paintLight(canvas, strength, lightNamed(order.word(0, "gold")));
    return canvas;
}

/// sparkle COLOUR: one star of light.
Canvas paintSparkle(const Order& order)
{
    Canvas canvas = order.canvas();
    // Half the shorter side, so the tips of the star end at the picture's edge.
    const double size = std::min(order.width, order.height) / 2;
    paintLight(canvas,
               canvas.measure([&](double x, double y)
                              { return sparkAt(x - order.width / 2, y - order.height / 2, size); }),
               lightNamed(order.word(0)));
    return canvas;
}

/// spinner COLOUR: beads on a ring, the brightest one running ahead.
Canvas paintSpinner(const Order& order)
{
    constexpr int beads = 12;
    Canvas canvas = order.canvas();
    const double radius = std::min(order.width, order.height) / 2;
    const double beadSize = radius * 0.16;
    const Light light = lightNamed(order.word(0));
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            double sum = 0;
            for (int bead = 0; bead < beads; ++bead)
            {
                const double place = static_cast<double>(bead) / beads;
                // How long ago the head passed this bead, as a share of a round. At progress 0.25
                // bead 3 has age 0, bead 2 behind it 0.08 and bead 4 ahead of it 0.92. The added 1
                // keeps `fmod` from a negative result.
                const double age = std::fmod(order.progress() - place + 1, 1);
                // Falls from 1.05 at the head to 0.1, so even the oldest bead stays faintly
                // visible.
                const double brightness = std::pow(1 - age, 1.6) * 0.95 + 0.1;
                // A quarter turn back puts bead 0 at the top. As y grows downwards, rising angles
                // run clockwise.
                const double angle = place * fullTurn - fullTurn / 4;
                const double distance = std::hypot(x - order.width / 2 - std::cos(angle) * radius * 0.74,
                                                   y - order.height / 2 - std::sin(angle) * radius * 0.74);
                const double size = beadSize * (0.65 + 0.35 * (1 - age));
                // Each bead is a disc whose edge is softened over one pixel, hence the scale and
                // the half, with a faint glow round it.
                sum += brightness * (std::clamp((size - distance) * order.scale + 0.5, 0.0, 1.0) * 0.8 +
                                     0.5 * softly(distance, size * 1.5));
            }
            return sum;
        });
    paintLight(canvas, strength, light);
    return canvas;
}

/// sparklering COLOUR [closing]: a ring of light with stars on it, growing or closing.
Canvas paintSparkleRing(const Order& order)
{
    constexpr int sparks = 9;
    Canvas canvas = order.canvas();
    const double half = std::min(order.width, order.height) / 2;
    const double time = order.progress();
    const bool closes = order.has("closing");
    // Closing, the ring shrinks from 0.9 to 0.6 of the half side; otherwise it breathes between
    // 0.52 and 0.72.
    const double reach = closes ? 0.9 - 0.3 * time : 0.62 + 0.1 * std::sin(time * fullTurn);
    // The closing ring begins at about 0.37, is strongest at time 0.43 and is gone at the end. It
    // starts at 0.12 of the half wave so that the first frame isn't empty.
    const double strengthNow =
        closes ? std::sin((0.12 + time * 0.88) * std::numbers::pi) : 0.8 + 0.2 * std::cos(time * fullTurn);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double dx = x - order.width / 2;
            const double dy = y - order.height / 2;
            // A narrow bright line and a wide dim one over it make the ring. The distance is
            // negative inside the ring, which `softly` doesn't mind.
            double sum = 0.75 * softly(std::hypot(dx, dy) - half * reach, half * 0.07) +
                         0.3 * softly(std::hypot(dx, dy) - half * reach, half * 0.2);
            for (int spark = 0; spark < sparks; ++spark)
            {
                // Even stars wander one way and odd ones the other, each by a ninth of the round
                // in a clip.
                const double angle = fullTurn * (spark + time * (spark % 2 == 0 ? 1 : -1)) / sparks;
                const double size = half * (0.16 + 0.1 * std::sin(time * fullTurn + spark * 2.1));
                const double distance = half * (reach + 0.05 * std::sin(spark * 4.0));
                sum += sparkAt(dx - std::cos(angle) * distance, dy - std::sin(angle) * distance, size);
            }
            return sum * strengthNow;
        });
    paintLight(canvas, strength, lightNamed(order.word(0)));
    return canvas;
}

/// flare COLOUR: a flash with sparks that fly apart and go out.
Canvas paintFlare(const Order& order)
{
    constexpr int sparks = 18;
    Canvas canvas = order.canvas();
    const double half = std::min(order.width, order.height) / 2;
    const double time = order.progress();
    // The flash is out at time 0.59, and the sparks fly on alone.
    const double flash = std::max(0.0, 1 - time * 1.7);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double dx = x - order.width / 2;
            const double dy = y - order.height / 2;
            double sum = flash * (1.3 * softly(std::hypot(dx, dy), half * (0.25 + time * 0.6)) +
                                  sparkAt(dx, dy, half * 0.98));
            for (int spark = 0; spark < sparks; ++spark)
            {
                // Sines of the number stand in for chance: they make the sparks uneven, yet give
                // each one the same path in every frame.
                const double angle = fullTurn * spark / sparks + 0.4 * std::sin(spark * 5.0);
                // All start at 0.15 of the half side and fly at speeds between 0.45 and 1.05. The
                // fastest would reach 1.2, so the cap holds them at 0.9, within the picture.
                const double distance =
                    half * std::min(0.9, (0.15 + time * (0.75 + 0.3 * std::sin(spark * 3.0))));
                const double size = half * 0.11 * (1 - time) * (1 + 0.5 * std::sin(spark * 7.0));
                // Grows with the square of the time, so the sparks sink as if they had weight.
                const double drop = half * 0.25 * time * time;
                // The size shrinks to zero at time 1; the floor of 0.3 keeps `softly` from
                // dividing by zero.
                sum += 1.2 * softly(std::hypot(dx - std::cos(angle) * distance,
                                               dy - std::sin(angle) * distance - drop),
                                    std::max(0.3, size));
            }
            return sum;
        });
    paintLight(canvas, strength, lightNamed(order.word(0)));
    return canvas;
}

/// glowring COLOUR: a breathing ring round an icon, brightest where it runs.
Canvas paintGlowRing(const Order& order)
{
    Canvas canvas = order.canvas();
    const double half = std::min(order.width, order.height) / 2;
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double dx = x - order.width / 2;
            const double dy = y - order.height / 2;
            // Nearly 1 just behind the running head and 0 just before it. At progress 0.25 a point
            // at 0.24 of the turn gets 0.99 and one at 0.26 gets 0.01, so the brightness leaps
            // from 0.45 to about 1.2 at the head and trails off behind. The angle's share can be
            // -0.5 and progress 1, so the 2 keeps the sum positive.
            const double ahead = std::fmod(std::atan2(dy, dx) / fullTurn - order.progress() + 2, 1);
            const double brightness = 0.45 + 0.75 * std::pow(ahead, 2);
            const double distance = std::hypot(dx, dy) - half * 0.82;
            return brightness * (softly(distance, half * 0.06) + 0.45 * softly(distance, half * 0.16));
        });
    paintLight(canvas, strength, lightNamed(order.word(0)));
    return canvas;
}

/// ripple: the mark of a tap, a ring that grows and fades.
Canvas paintRipple(const Order& order)
{
    Canvas canvas = order.canvas();
    const double half = std::min(order.width, order.height) / 2;
    const double time = order.progress();
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double distance = std::hypot(x - order.width / 2, y - order.height / 2);
            // The ring grows from 0.2 to 0.85 of the half side while it fades. The spot in the
            // middle fades with the square and so goes sooner; at time 1 nothing is left.
            return (1 - time) * (softly(distance - half * (0.2 + 0.65 * time), half * 0.09) +
                                 0.6 * (1 - time) * softly(distance, half * 0.3));
        });
    paintLight(canvas, strength, lightNamed(order.word(0, "gold")));
    return canvas;
}

/// glowframe COLOUR [margin=…]: soft light round a rectangle, clear inside.
Canvas paintGlowFrame(const Order& order)
{
    Canvas canvas = order.canvas();
    const double margin = order.number("margin", std::min(order.width, order.height) * 0.15);
    const Shape inner = shapes::cut(canvas.box().inset(margin), order.number("corner", 8));
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            // Positive inside the inner rectangle, negative outside.
            const double depth = inner(x, y);
            const double line = softly(depth - 1, 1.6);
            const double edge = std::min({x, y, order.width - x, order.height - y});
            // Brings the light down to zero at the picture's border, over half the margin, so that
            // the glow isn't cut off there. The margin must be above zero.
            const double end = std::clamp(edge / (margin * 0.5), 0.0, 1.0);
            // The glow reaches more than twice as far outwards as inwards, which keeps the middle
            // clear.
            return end *
                   (line + 0.65 * (depth < 0 ? softly(depth, margin * 0.5) : softly(depth, margin * 0.22)));
        });
    paintLight(canvas, strength, lightNamed(order.word(0)));
    return canvas;
}

/// tileglow COLOUR margin=…: a bright rim round a square tile, with sparks that run along it.
Canvas paintTileGlow(const Order& order)
{
    constexpr int sparks = 8;
    Canvas canvas = order.canvas();
    const double margin = order.number("margin", 17);
    // Taken from the width alone, so the picture has to be square for the sparks to follow the
    // rim.
    const double side = order.width - 2 * margin;
    const Shape tile = shapes::cut(canvas.box().inset(margin), 7);
    const double time = order.progress();
    const double breath = 0.85 + 0.15 * std::cos(time * fullTurn);
    // Turns a share of the way round into a place on the rim, clockwise from the upper left
    // corner. A share of 0.375 gives way 1.5: side 1, half along, the middle of the right edge.
    const auto onEdge = [&](double share)
    {
        const double way = std::fmod(share + 1, 1) * 4;
        const double along = (way - std::floor(way)) * side;
        switch (static_cast<int>(way))
        {
        case 0:
            return Point{margin + along, margin};
        case 1:
            return Point{margin + side, margin + along};
        case 2:
            return Point{margin + side - along, margin + side};
        default:
            return Point{margin, margin + side - along};
        }
    };
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double depth = tile(x, y);
            double sum = breath * (softly(depth, 1.8) + 0.7 * softly(depth, depth < 0 ? margin * 0.4 : 3.5));
            for (int spark = 0; spark < sparks; ++spark)
            {
                // Eight sparks are spread evenly, and each moves on by two places in a clip, which
                // is one side of the tile.
                const Point place = onEdge((spark + time * 2) / sparks);
                // Between half the margin and the whole of it, so an arm reaches the picture's
                // border at most and isn't cut.
                const double size = margin * (0.75 + 0.25 * std::sin(spark * 2.4 + time * fullTurn));
                sum += sparkAt(x - place.x, y - place.y, size);
            }
            return sum;
        });
    paintLight(canvas, strength, lightNamed(order.word(0)));
    return canvas;
}

/// arc: one third of a thin gold ring.
Canvas paintArc(const Order& order)
{
    Canvas canvas = order.canvas();
    const double radius = std::min(order.width, order.height) / 2;
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double dx = x - order.width / 2;
            const double dy = y - order.height / 2;
            // Measured from the direction to the right, where the angle is 0: the share is 1 at 60
            // degrees either way, 120 degrees in all. The ends fade over the last fifth, from 48
            // degrees on.
            const double share = std::abs(std::atan2(dy, dx)) / (fullTurn / 6);
            const double ends = std::clamp((1 - share) * 5, 0.0, 1.0);
            // The line runs 3 points inside the radius to leave room for its glow.
            const double distance = std::hypot(dx, dy) - radius + 3;
            return ends * (softly(distance, 1.3) + 0.35 * softly(distance, 3));
        });
    paintLight(canvas, strength, lightNamed("gold"));
    return canvas;
}

// The word in quotes is what an order calls a painter by, so renaming one breaks the orders that
// use it.
const Recipe rays("rays", paintRays);
const Recipe sparkle("sparkle", paintSparkle);
const Recipe spinner("spinner", paintSpinner);
const Recipe sparkleRing("sparklering", paintSparkleRing);
const Recipe flare("flare", paintFlare);
const Recipe glowRing("glowring", paintGlowRing);
const Recipe ripple("ripple", paintRipple);
const Recipe glowFrame("glowframe", paintGlowFrame);
const Recipe tileGlow("tileglow", paintTileGlow);
const Recipe arc("arc", paintArc);

} // namespace
} // namespace art
