// Fire, smoke, dust and water, always as loops without a jump, and the other small clips of the maps.

#include "art/paint/Figures.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/paint/Terrain.h"
#include "art/recipes/Masonry.h"
#include "art/recipes/Particles.h"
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

constexpr double fullTurn = 2 * std::numbers::pi;

/// fire [stand|torch]: flames, in a basket on a pole, or on a torch.
Canvas paintFire(const Order& order)
{
    Canvas canvas = order.canvas();
    Canvas flames = sources::wesnoth("scenery/fire" + std::to_string(order.frame % 8 + 1));
    // The campfire's logs and its light on the ground stay behind.
    flames = flames.cropped({18, 0, 36, 50});
    flames.scale = 1;
    const double bottom = order.has("stand") || order.has("torch") ? order.height * 0.64 : order.height - 2;
    const Canvas large = figures::enlarged(flames, bottom * 1.06, order.scale);
    Canvas fire = order.canvas();
    fire.draw(large, (order.width - large.width()) / 2, bottom - large.height() + 2);
    if (order.has("stand"))
    {
        const double middle = order.width / 2;
        for (const double lean : {-0.22, 0.0, 0.22})
        {
            const Mask leg = canvas.drawMask(
                [&](cairo_t* context)
                {
                    cairo_move_to(context, middle, bottom + 3);
                    cairo_line_to(context, middle + lean * order.width, order.height - 1);
                    cairo_set_line_width(context, 2.2);
                    cairo_stroke(context);
                });
            canvas.paint(Colour(0x2A2622), leg);
        }
        canvas.draw(fire, 0, 0);
        const Mask basket = canvas.measure(shapes::convex({{middle - order.width * 0.24, bottom - 3},
                                                           {middle + order.width * 0.24, bottom - 3},
                                                           {middle + order.width * 0.15, bottom + 5},
                                                           {middle - order.width * 0.15, bottom + 5}}));
        canvas.paint(colours::ink, canvas.deeper(basket, -0.6));
        canvas.paint(Colour(0x6A625A), canvas.band(basket, 0.3, 1.4));
        return canvas;
    }
    if (order.has("torch"))
    {
        canvas.paint(
            colours::ink,
            shapes::rounded({order.width / 2 - 2.4, bottom - 3, 4.8, order.height - bottom + 2}, 1.5));
        canvas.paint(Colour(0x8A5A30),
                     shapes::rounded({order.width / 2 - 1.3, bottom - 2, 2.6, order.height - bottom}, 1));
    }
    canvas.draw(fire, 0, 0);
    return canvas;
}

/// smoke [dust sparks]: puffs that rise and thin out.
Canvas paintSmoke(const Order& order)
{
    constexpr int puffs = 9;
    Canvas canvas = order.canvas();
    const bool isDust = order.has("dust");
    const Colour light = isDust ? Colour(0xD8C09A) : Colour(0xDCD8D0);
    const Colour dark = isDust ? Colour(0x9A7E58) : Colour(0x8E8A86);
    for (int i = 0; i < puffs; ++i)
    {
        const double age = std::fmod(order.progress() + static_cast<double>(i) / puffs, 1);
        const double reach = isDust ? 0.55 : 0.9;
        const double x = order.width * (0.5 + (chance(i, 1) - 0.5) * (isDust ? 0.7 : 0.16) +
                                        (isDust ? 0 : 0.2 * age * age)) +
                         std::sin(age * 6 + i) * order.width * 0.03;
        const double y = order.height * (0.94 - reach * age);
        const double radius = order.width * (0.06 + 0.13 * age);
        const double opacity = (1 - age) * std::min(1.0, age * 7) * 0.62;
        puff(canvas, {x + radius * 0.3, y + radius * 0.35}, radius, dark, opacity * 0.7);
        puff(canvas, {x, y}, radius, light, opacity);
    }
    if (order.has("sparks"))
    {
        for (int i = 0; i < 7; ++i)
        {
            const double age = std::fmod(order.progress() + chance(i, 3), 1);
            puff(canvas,
                 {order.width * (0.5 + (chance(i, 4) - 0.5) * 0.4 * age), order.height * (0.95 - 0.5 * age)},
                 1.3 * (1.2 - age), Colour(0xFFC048), 1 - age);
        }
    }
    return canvas;
}

/// rocket: it climbs, bursts and rains down.
Canvas paintRocket(const Order& order)
{
    constexpr double burst = 0.4;
    Canvas canvas = order.canvas();
    const double time = order.progress();
    const Point top{order.width / 2, order.height * 0.2};
    if (time < burst)
    {
        const double height = order.height - (order.height - top.y) * std::sin(time / burst * fullTurn / 4);
        for (int i = 0; i < 12; ++i)
        {
            puff(canvas, {top.x + std::sin(i * 2.0) * 1.5, height + i * 6.0}, 2.6 - i * 0.16,
                 i < 3 ? Colour(0xFFF4C0) : Colour(0xFF9C30), 1 - i / 12.0);
        }
        return canvas;
    }
    const double age = (time - burst) / (1 - burst);
    const std::array colours{Colour(0xFFD45A), Colour(0xFF6A4A), Colour(0x8AD8FF), Colour(0xB4F07A)};
    for (int i = 0; i < 64; ++i)
    {
        const double angle = i * 2.39996;
        const double way = order.width * 0.48 * std::sqrt((i + 1) / 64.0) * (1 - std::pow(1 - age, 3));
        const Point place{top.x + std::cos(angle) * way,
                          top.y + std::sin(angle) * way * 0.95 + age * age * 34};
        puff(canvas, place, 2.1 * (1.15 - age * 0.8),
             age < 0.18 ? Colour(0xFFFBE8) : colours[static_cast<std::size_t>(i % 4)],
             std::min(1.0, 1.5 * (1 - age)));
    }
    if (age < 0.25)
    {
        puff(canvas, top, order.width * 0.2, Colour(0xFFF6D0), 0.8 * (1 - age * 4));
    }
    return canvas;
}

/// jets: water that springs from a fountain and falls back.
Canvas paintJets(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point source{order.width / 2, order.height * 0.34};
    for (int i = 0; i < 84; ++i)
    {
        const double age = std::fmod(order.progress() + chance(i, 1), 1);
        const double side = chance(i, 2) * 2 - 1;
        const double x = source.x + side * order.width * 0.4 * age;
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
    const double shift = order.progress() * rows;
    const Mask brightness = canvas.measure(
        [&](double x, double y)
        {
            const int column = std::min(static_cast<int>(x * order.scale), canvas.pixels.cols - 1);
            const double row = std::fmod(y * order.scale - shift + rows, rows);
            // Two copies, faded into each other, repeat without a seam.
            const double share = row / rows;
            const double one = streams(static_cast<int>(row) % rows, column);
            const double other = streams(static_cast<int>(row + rows / 2.0) % rows, column);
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
            const double side = std::clamp(std::min(x, order.width - x) / (order.width * 0.18), 0.0, 1.0);
            const double above = isTop ? std::clamp(y / (order.height * 0.5), 0.0, 1.0) : 1;
            return side * above * 0.75;
        });
    if (!isBottom)
    {
        canvas.paint(water, shape);
        return canvas;
    }
    for (int i = 0; i < 26; ++i)
    {
        const double age = std::fmod(order.progress() + chance(i, 1), 1);
        const double x = order.width * (0.5 + (chance(i, 2) - 0.5) * (0.5 + 0.5 * age));
        puff(canvas, {x, order.height * (0.8 - 0.55 * std::sin(age * fullTurn / 2))},
             order.height * (0.1 + 0.12 * age), Colour(0xF4FBFC), 0.55 * (1 - age));
    }
    return canvas;
}

/// splash: water that breaks on a rock.
Canvas paintSplash(const Order& order)
{
    Canvas canvas = order.canvas();
    const double swell = std::sin(order.progress() * fullTurn / 2);
    const Mask ring = canvas.measure(
        [&](double x, double y)
        {
            const double distance = std::hypot((x - order.width / 2) / (order.width * 0.4),
                                               (y - order.height * 0.76) / (order.height * 0.16));
            return std::exp(-std::pow((distance - 0.55 - 0.4 * swell) * 4, 2)) * 0.7 * (1.1 - swell);
        });
    canvas.paint(Colour(0xEEF8F8), ring);
    for (int i = 0; i < 44; ++i)
    {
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
    const double front = order.height * (0.25 + 0.5 * time);
    const double strength = std::sin(time * fullTurn / 2);
    const Mask foam = canvas.measure(
        [&](double x, double y)
        {
            const int row = std::min(static_cast<int>(y * order.scale), torn.rows - 1);
            const int column = std::min(static_cast<int>(x * order.scale), torn.cols - 1);
            const double behind = front + line(row, column) * order.height * 0.1 - y;
            const double crest = std::exp(-std::pow(behind / 2.2, 2));
            const double lace =
                behind > 0 ? std::clamp(torn(row, column) + 0.35 - behind / (order.height * 0.5), 0.0, 1.0)
                           : 0;
            const double ends = std::clamp(std::min(x, order.width - x) / (order.width * 0.2), 0.0, 1.0);
            return (crest * 0.95 + lace * 0.8) * ends * strength;
        });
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
    const double beat = 0.5 + 0.5 * std::cos(order.progress() * fullTurn);
    const double size = std::min(order.width, order.height) * (order.has("down") ? 0.98 : 0.8 + 0.14 * beat);
    const Canvas sign = icon(
        order.word(0), size, order.scale,
        {.tones = iconTones("gold"), .outline = 2, .bevel = 2.8, .turnDegrees = order.number("turn", 0)});
    const double x = (order.width - size) / 2;
    const double y = order.has("down") ? order.height - size - 2 - (order.height - size - 4) * beat
                                       : (order.height - size) / 2;
    canvas.draw(parts::glow(size * 1.1, size * 1.1, order.scale, Colour(0xFFC840), 0.5 + 0.3 * beat),
                x - size * 0.05, y - size * 0.05);
    canvas.drawWithShadow(sign, x, y);
    return canvas;
}

/// study: glowing flasks round a turning globe.
Canvas paintStudy(const Order& order)
{
    Canvas canvas = order.canvas();
    const double beat = order.progress() * fullTurn;
    const double size = order.height * 0.6;
    for (const int side : {-1, 1})
    {
        const char* tone = side < 0 ? "green" : "violet";
        const Point place{order.width / 2 + side * order.width * 0.28, order.height * 0.66};
        canvas.draw(
            parts::glow(size, size, order.scale, iconTones(tone).light, 0.5 + 0.4 * std::sin(beat + side)),
            place.x - size / 2, place.y - size / 2);
        canvas.drawCentred(
            icon("round-bottom-flask", size * 0.7, order.scale, {.tones = iconTones(tone), .outline = 0.9}),
            place);
    }
    canvas.drawCentred(icon("globe", size * (0.9 + 0.04 * std::cos(beat)), order.scale,
                            {.tones = iconTones("gold"), .outline = 1}),
                       {order.width / 2, order.height * 0.42});
    return canvas;
}

/// diggings: dug earth with planks and stones, the ground of a building site.
Canvas paintDiggings(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    const Point centre{order.width / 2, order.height * 0.76};
    const Mask earth = canvas.measure(shapes::convex({{8, centre.y},
                                                      {centre.x, centre.y - 34},
                                                      {order.width - 8, centre.y},
                                                      {centre.x, centre.y + 34}})) +
                       material.bumps(11, 3) * 3;
    canvas.paint(terrain::tinted(terrain::surface(canvas, "dirt", 6), Colour(1.02F, 0.92F, 0.76F)),
                 smoothStep(0, 5, earth));
    struct Thing
    {
        const char* name;
        double height;
        Point foot;
    };
    for (const Thing& thing : {Thing{"scenery/rubble", 26, {50, 108}}, Thing{"items/box", 24, {112, 116}},
                               Thing{"items/barrel", 22, {94, 134}}})
    {
        Canvas picture = sources::wesnoth(thing.name).trimmed().mirrored();
        picture = picture.fitted(200, thing.height);
        canvas.draw(picture, thing.foot.x - picture.width() / 2, thing.foot.y - picture.height());
    }
    const Canvas planks = icon("planks", 42, order.scale, {.tones = iconTones("wood"), .outline = 1.2});
    canvas.drawWithShadow(planks, 48, 106, {.right = 1, .down = 1, .blur = 1});
    // A scaffold shows from afar that somebody is building here.
    for (const double x : {34.0, 66.0, 98.0, 126.0})
    {
        const double foot = centre.y - 18 + std::abs(x - 78) * 0.18;
        canvas.paint(colours::ink, shapes::rounded({x - 1.8, foot - 58, 3.6, 60}, 1));
        canvas.paint(Colour(0xB88850), shapes::rounded({x - 1, foot - 57.4, 2, 58.6}, 0.8));
    }
    for (const double height : {22.0, 44.0})
    {
        canvas.paint(colours::ink, shapes::rounded({26, centre.y - 16 - height, 108, 4.4}, 1));
        canvas.paint(Colour(0xD2A468), shapes::rounded({26.8, centre.y - 15.2 - height, 106.4, 2.6}, 0.8));
    }
    return canvas;
}

/// surfrock: a rock in the breakers.
Canvas paintSurfRock(const Order& order)
{
    Canvas canvas = order.canvas();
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
    canvas.paint(Colour(0xEAF6F6), canvas.band(foam, 0, 2.6) * 0.85);
    return canvas;
}

const Recipe fire("fire", paintFire);
const Recipe smoke("smoke", paintSmoke);
const Recipe rocket("rocket", paintRocket);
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
