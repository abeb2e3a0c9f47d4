// Everything that shines: rays, rings, sparks and spinners. Clips run from progress 0 to 1.

#include "art/paint/Particles.h"
#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

struct Glow
{
    Colour core;
    Colour halo;
};

Glow lightNamed(const std::string& name)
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
void paintLight(Canvas& canvas, const Mask& strength, const Glow& light)
{
    const Texture tones = colourise(strength, {{0, light.halo}, {0.55F, light.halo}, {1, light.core}});
    canvas.paint(tones, cv::min(strength, 1));
}

double softly(double distance, double width)
{
    return std::exp(-distance * distance / (width * width));
}

/// A four-pointed star.
double sparkAt(double x, double y, double size)
{
    const double horizontal =
        std::max(0.0, 1 - std::abs(x) / size) * softly(y, size * 0.09 * (1.2 - std::abs(x) / size));
    const double vertical =
        std::max(0.0, 1 - std::abs(y) / size) * softly(x, size * 0.09 * (1.2 - std::abs(y) / size));
    return horizontal + vertical + softly(std::hypot(x, y), size * 0.24);
}

/// rays: beams of uneven width and length round a glowing centre; the program turns them.
Canvas paintRays(const Order& order)
{
    constexpr int beams = 18;
    Canvas canvas = order.canvas();
    const double radius = std::min(order.width, order.height) / 2;
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double distance = std::hypot(x - order.width / 2, y - order.height / 2) / radius;
            const double turn =
                (std::atan2(y - order.height / 2, x - order.width / 2) / fullTurn + 0.5) * beams;
            double light = 0;
            for (int beam = 0; beam < beams; ++beam)
            {
                const double away = std::abs(std::remainder(turn - beam, beams));
                const double reach = 0.72 + 0.28 * particles::chance(beam, 1);
                const double width = 0.2 + 0.16 * particles::chance(beam, 2);
                light += softly(away, width) * std::pow(std::max(0.0, 1 - distance / reach), 0.9);
            }
            return std::clamp(distance * 3, 0.0, 1.0) * 0.5 * light + 0.5 * softly(distance, 0.3) +
                   0.16 * softly(distance, 0.6) * std::clamp((1 - distance) * 4, 0.0, 1.0);
        });
    paintLight(canvas, strength, lightNamed(order.word(0, "gold")));
    return canvas;
}

/// sparkle COLOUR: one star of light.
Canvas paintSparkle(const Order& order)
{
    Canvas canvas = order.canvas();
    const double size = std::min(order.width, order.height) / 2;
    paintLight(canvas,
               canvas.measure([&](double x, double y)
                              { return sparkAt(x - order.width / 2, y - order.height / 2, size); }),
               lightNamed(order.word(0)));
    return canvas;
}

/// Comets that chase one another round a ring. As they look alike, a clip only has to run until each has
/// reached the place of the next one: its steps are small and nobody sees them.
double comets(Point place, double radius, double width, int count, double progress)
{
    const double turns = std::atan2(place.y, place.x) / fullTurn + 1;
    const double behind = std::fmod((1 + progress - std::fmod(turns * count, 1)), 1);
    const double head = std::sqrt(std::clamp(behind * 14, 0.0, 1.0)); // Round in front.
    const double tail = std::pow(1 - behind, 1.8) * head;
    const double distance = std::hypot(place.x, place.y) - radius;
    const double ownWidth = width * (0.35 + 0.65 * tail);
    return tail * (1.25 * softly(distance, ownWidth) + 0.35 * softly(distance, ownWidth * 2.6));
}

/// spinner COLOUR: three comets of light on a dark ring.
Canvas paintSpinner(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point middle = canvas.box().centre();
    const double radius = middle.x * 0.74;
    const double width = middle.x * 0.085;
    const auto ring = [&](double thickness)
    {
        return canvas.measure(
            [&](double x, double y)
            { return thickness - std::abs(std::hypot(x - middle.x, y - middle.y) - radius); });
    };
    const Glow light = lightNamed(order.word(0));
    canvas.paint(colours::ink, smoothStep(0, 1.2, ring(width * 1.5)) * 0.62);
    canvas.paint(light.halo, smoothStep(0, 1, ring(width * 0.45)) * 0.32);
    paintLight(canvas,
               canvas.measure(
                   [&](double x, double y) {
                       return comets({x - middle.x, y - middle.y}, radius, width, 3, order.progress());
                   }),
               light);
    return canvas;
}

/// flare COLOUR: the blow of a hammer: a flash, a ring that spreads, and sparks that fly apart and fall.
Canvas paintFlare(const Order& order)
{
    constexpr int sparks = 26;
    const Point middle{order.width / 2, order.height / 2};
    const double half = std::min(middle.x, middle.y);
    const double time = (order.frame + 0.5) / order.frames;
    const Glow colours = lightNamed(order.word(0));
    Canvas canvas = order.canvas();
    const double flash = std::pow(std::max(0.0, 1 - time * 2), 1.5);
    const double reach = half * 0.85 * (1 - std::pow(1 - time, 2.5));
    paintLight(canvas,
               canvas.measure(
                   [&](double x, double y)
                   {
                       const double distance = std::hypot(x - middle.x, y - middle.y);
                       return flash * (1.2 * sparkAt(x - middle.x, y - middle.y, half * 0.95) +
                                       0.9 * softly(distance, half * 0.34)) +
                              0.7 * std::pow(1 - time, 2) * softly(distance - reach, half * 0.05);
                   }),
               colours);
    particles::Light light(canvas);
    for (int spark = 0; spark < sparks; ++spark)
    {
        const double angle = fullTurn * (spark + 0.7 * particles::chance(spark, 1)) / sparks;
        const double speed = 0.45 + 0.5 * particles::chance(spark, 2);
        const auto place = [&](double when)
        {
            const double way = half * speed * (1 - std::exp(-3.4 * when)) * 1.05;
            return Point{middle.x + std::cos(angle) * way,
                         middle.y + std::sin(angle) * way + half * 0.34 * when * when};
        };
        const double left = std::max(0.0, 1 - time * (0.85 + 0.4 * particles::chance(spark, 3)));
        light.addStreak(place(time), place(std::max(0.0, time - 0.12)), 1.5, colours.halo,
                        2.4 * std::sqrt(left));
        light.add(place(time), 1.5, colours.core, 2.2 * std::sqrt(left));
    }
    canvas.drawLight(light.picture(), 0, 0);
    return canvas;
}

/// glowring COLOUR: two comets that run round an icon.
Canvas paintGlowRing(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point middle = canvas.box().centre();
    const double radius = middle.x * 0.84;
    paintLight(canvas,
               canvas.measure(
                   [&](double x, double y)
                   {
                       const Point place{x - middle.x, y - middle.y};
                       const double distance = std::hypot(place.x, place.y) - radius;
                       return 0.35 * softly(distance, 1.6) + 0.2 * softly(distance, 4) +
                              comets(place, radius, 2.6, 2, order.progress());
                   }),
               lightNamed(order.word(0)));
    return canvas;
}

/// ripple: the mark of a tap, a ring that grows and fades. Its last frame is empty, since it stays.
Canvas paintRipple(const Order& order)
{
    Canvas canvas = order.canvas();
    const double half = std::min(order.width, order.height) / 2;
    const double time = order.frame / (order.frames - 1.0);
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double distance = std::hypot(x - order.width / 2, y - order.height / 2);
            return (1 - time) * (softly(distance - half * (0.2 + 0.65 * time), half * 0.09) +
                                 0.6 * (1 - time) * softly(distance, half * 0.3));
        });
    paintLight(canvas, strength, lightNamed(order.word(0, "gold")));
    return canvas;
}

/// How light falls off from a line round a rectangle, wider on its outside.
double rim(double depth, double inside, double outside)
{
    return softly(depth, depth > 0 ? inside : outside);
}

/// glowframe COLOUR [margin=…] [inside=…]: soft light round a rectangle, clear inside. What is stretched
/// later wants its light within the corners: `inside` is how far it falls in.
Canvas paintGlowFrame(const Order& order)
{
    Canvas canvas = order.canvas();
    const double margin = order.number("margin", std::min(order.width, order.height) * 0.15);
    const double inside = order.number("inside", margin * 0.22);
    const Shape inner = shapes::rounded(canvas.box().inset(margin), order.number("corner", 8));
    const Mask strength = canvas.measure(
        [&](double x, double y)
        {
            const double depth = inner(x, y);
            const double edge = std::min({x, y, order.width - x, order.height - y});
            const double end = std::clamp(edge / (margin * 0.4), 0.0, 1.0);
            return end * (softly(depth - 1, 1.6) + 0.65 * rim(depth, inside, margin * 0.45));
        });
    paintLight(canvas, strength, lightNamed(order.word(0)));
    return canvas;
}

/// A way along the edge of a square, clockwise from its upper left corner.
Point onSquare(Box square, double share)
{
    const double way = (share - std::floor(share)) * 4;
    const double along = (way - std::floor(way)) * square.width;
    switch (static_cast<int>(way))
    {
    case 0:
        return {square.x + along, square.y};
    case 1:
        return {square.right(), square.y + along};
    case 2:
        return {square.right() - along, square.bottom()};
    default:
        return {square.x, square.bottom() - along};
    }
}

/// ownedglow COLOUR margin=…: a soft light round a square tile that breathes.
Canvas paintOwnedGlow(const Order& order)
{
    Canvas canvas = order.canvas();
    const double margin = order.number("margin", 20);
    const Shape tile = shapes::rounded(canvas.box().inset(margin), 8);
    const double breath = 0.72 + 0.28 * std::cos(order.progress() * fullTurn);
    paintLight(canvas,
               canvas.measure(
                   [&](double x, double y)
                   {
                       const double depth = tile(x, y);
                       return breath * (0.55 * rim(depth, 2.2, 3) + 0.42 * rim(depth, 4, margin * 0.42));
                   }),
               lightNamed(order.word(0)));
    return canvas;
}

/// tilespell COLOUR margin=…: sparks run round a square tile and light its rim, which bursts at last. In
/// its ninth frame it stands in full light: the roulette shows that one alone.
Canvas paintTileSpell(const Order& order)
{
    constexpr int sparks = 4;
    constexpr int brightest = 8;
    Canvas canvas = order.canvas();
    const Box square = canvas.box().inset(order.number("margin", 17));
    const Shape tile = shapes::rounded(square, 7);
    const double risen = std::min(1.0, (order.frame + 1.0) / (brightest + 1));
    const double burst =
        std::max(0.0, (order.frame - brightest) / static_cast<double>(order.frames - brightest));
    const double light = std::pow(risen, 1.5) * (1 - burst);
    paintLight(canvas,
               canvas.measure(
                   [&](double x, double y)
                   {
                       const double depth = tile(x, y) + burst * 12;
                       double sum = light * (rim(depth, 2.2, 2.6) + 0.6 * rim(depth, 4, 8));
                       for (int spark = 0; spark < sparks; ++spark)
                       {
                           const double way = (spark + risen * 1.5) / sparks;
                           const Point head = onSquare(square, way);
                           const double size = 15 * (1 - burst);
                           sum += size > 0 ? 1.2 * sparkAt(x - head.x, y - head.y, size) : 0;
                           for (int trace = 1; trace < 7; ++trace)
                           {
                               const Point past = onSquare(square, way - trace * 0.012);
                               sum += 0.35 * (1 - trace / 7.0) * (1 - burst) *
                                      softly(std::hypot(x - past.x, y - past.y), 4.2 - trace * 0.4);
                           }
                       }
                       return sum;
                   }),
               lightNamed(order.word(0)));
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
            const double share = std::abs(std::atan2(dy, dx)) / (fullTurn / 6);
            const double ends = std::clamp((1 - share) * 5, 0.0, 1.0);
            const double distance = std::hypot(dx, dy) - radius + 3;
            return ends * (softly(distance, 1.3) + 0.35 * softly(distance, 3));
        });
    paintLight(canvas, strength, lightNamed("gold"));
    return canvas;
}

const Recipe rays("rays", paintRays);
const Recipe sparkle("sparkle", paintSparkle);
const Recipe spinner("spinner", paintSpinner);
const Recipe flare("flare", paintFlare);
const Recipe glowRing("glowring", paintGlowRing);
const Recipe ripple("ripple", paintRipple);
const Recipe glowFrame("glowframe", paintGlowFrame);
const Recipe ownedGlow("ownedglow", paintOwnedGlow);
const Recipe tileSpell("tilespell", paintTileSpell);
const Recipe arc("arc", paintArc);

} // namespace
} // namespace art
