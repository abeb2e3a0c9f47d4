// Gifts and honours of the activities: a chest that opens, marks of progress, a festive evening.

#include "art/paint/Particles.h"
#include "art/paint/Parts.h"
#include "art/tool/Recipe.h"

#include <opencv2/core.hpp>

#include <array>
#include <cmath>

namespace art
{
namespace
{

// Paints a golden fitting with an ink outline that reaches 1.1 points outside the shape. The bevel
// is given a depth of 30, but the straps here are at most 20 wide, so the slope runs on to their
// middle and no flat field appears.
void paintStrap(Canvas& canvas, const Shape& shape)
{
    const Mask distances = canvas.measure(shape);
    canvas.paint(colours::ink, canvas.deeper(distances, -1.1));
    parts::bevel(canvas, distances, 0, 30, Material(canvas).plain(Colour(0xBE8434)));
}

/// Wood in a shape, darker towards its edge.
void paintWood(Canvas& canvas, const Shape& shape, double light)
{
    const Mask distances = canvas.measure(shape);
    canvas.paint(colours::ink, canvas.deeper(distances, -2));
    // The shading starts 9 points outside the edge, so the edge itself is already about halfway up
    // the step and doesn't turn black. Full brightness comes 10 points inside.
    const Texture wood = shaded(Material(canvas).wood(4, 13) * (1.9 * light), smoothStep(-9, 10, distances));
    // The factor 1.9 can lift bright grain above 1, so the colour is capped before it is painted.
    canvas.paint(Texture(cv::min(wood, 1)), canvas.deeper(distances, 0));
}

// Heaps coins around a point, then lays three gems on top. The caller must paint the chest's front
// afterwards, since that hides the lower part of the heap.
void paintTreasure(Canvas& canvas, Point middle, double halfWidth)
{
    constexpr int coins = 26;
    for (int i = 0; i < coins; ++i)
    {
        // Nine coins to a row: the 26 coins make rows of 9, 9 and 8. Later rows lie 7 points lower
        // and cover the earlier ones.
        const double row = std::floor(i / 9.0);
        // Sideways place, from about -1 to 1; odd rows are shifted by half a coin. Coin 10 is the
        // second of row 1: (1 - 4 + 0.5) / 4.6 = -0.54.
        const double side = (std::fmod(i, 9) - 4 + 0.5 * std::fmod(row, 2)) / 4.6;
        // Lower rows spread wider, with factors 0.62, 0.78 and 0.94. The cosine lifts the middle
        // of a row by 11 points and its ends by less, which rounds the heap; chance adds a shift
        // that depends on the coin's number.
        const Point place{middle.x + side * halfWidth * (0.62 + 0.16 * row),
                          middle.y + 7 * row - 11 * std::cos(side * 1.4) + 5 * particles::chance(i, 1)};
        canvas.drawCentred(parts::coin(15, canvas.scale), place);
    }
    for (const auto& [tone, place] : {std::pair{"red", Point{middle.x - 14, middle.y - 3}},
                                      std::pair{"blue", Point{middle.x + 17, middle.y + 1}},
                                      std::pair{"green", Point{middle.x + 1, middle.y + 7}}})
    {
        canvas.drawCentred(icon("cut-diamond", 15, canvas.scale, {.tones = iconTones(tone), .outline = 1}),
                           place);
    }
}

/// giftchest [open]: a wooden chest with golden straps; its feet stand at the middle of the lower edge.
Canvas paintGiftChest(const Order& order)
{
    Canvas canvas = order.canvas();
    const double middle = order.width / 2;
    // The line where lid and body meet; the other heights of the chest count from it. The body
    // ends at rim + 52, which is 6 points above the lower edge and level with the middle of the
    // shadow.
    const double rim = order.height - 58;
    const double half = 50;
    const Mask shadow = canvas.measure(shapes::ellipse({middle, order.height - 6}, half + 10, 6));
    canvas.paint(colours::black, smoothStep(0, 5, shadow) * 0.45);
    if (order.has("open"))
    {
        // The lid leans back: one sees its lining.
        const Box lid{middle - half + 1, rim - 46, 2 * half - 2, 52};
        paintWood(canvas, shapes::rounded(lid, 16), 1);
        const Mask lining = canvas.measure(shapes::rounded(lid.inset(6), 11));
        canvas.paint(colours::ink, canvas.deeper(lining, -1));
        canvas.paint(Material(canvas).vertical({{0.1F, Colour(0x5A120C)}, {0.5F, Colour(0xB4301E)}}),
                     canvas.deeper(lining, 0));
        // Light comes before the treasure, so it brightens the lining and not the coins.
        canvas.drawLight(parts::glow(order.width, 96, order.scale, Colour(0xFFC848), 0.9), 0, rim - 60);
        paintTreasure(canvas, {middle, rim - 2}, half - 8);
    }
    else
    {
        // The lid reaches down to rim + 22, but the body painted below starts at rim + 4 and hides
        // the lid's lower rounding.
        paintWood(canvas, shapes::rounded({middle - half - 3, rim - 38, 2 * half + 6, 60}, 20), 1.12);
        for (const double x : {-34.0, 34.0})
        {
            paintStrap(canvas, shapes::rounded({middle + x - 5, rim - 37, 10, 40}, 3));
        }
    }
    // Painted after either lid, so that the front covers the lid's lower edge and the treasure
    // seems to lie inside.
    paintWood(canvas, shapes::cut({middle - half, rim + 4, 2 * half, 48}, 3), 1);
    for (const double x : {-34.0, 34.0})
    {
        paintStrap(canvas, shapes::cut({middle + x - 5, rim + 6, 10, 45}, 2));
    }
    // The cross straps come after the upright ones and cover their ends; the lock follows and
    // covers the upper strap.
    paintStrap(canvas, shapes::cut({middle - half - 4, rim, 2 * half + 8, 9}, 3));
    paintStrap(canvas, shapes::cut({middle - half - 1, rim + 44, 2 * half + 2, 7}, 2));
    const Box lock{middle - 10, rim - 4, 20, 24};
    paintStrap(canvas, shapes::cut(lock, 5));
    canvas.paint(colours::ink, shapes::circle({middle, lock.y + 10}, 3));
    canvas.paint(colours::ink, shapes::rounded({middle - 1.4, lock.y + 10, 2.8, 8}, 1));
    return canvas;
}

/// phasemark [lit mirror]: a gem in a golden wreath with room for a number, or its reflection below.
Canvas paintPhaseMark(const Order& order)
{
    // The mark is a square as wide as the order. The order's height matters only for the
    // reflection.
    const double size = order.width;
    const bool isLit = order.has("lit");
    Canvas canvas(size, size, order.scale);
    const Point middle{size / 2, size / 2};
    if (isLit)
    {
        canvas.draw(parts::glow(size, size, order.scale, Colour(0xFFC040), 1), 0, 0);
    }
    canvas.drawCentred(icon("laurel-crown", size * 0.94, order.scale,
                            {.tones = iconTones(isLit ? "gold" : "iron"), .outline = 1.3, .bevel = 1.6}),
                       {middle.x, middle.y - 1});
    const Mask gem = canvas.measure(shapes::circle(middle, size * 0.27));
    // Negative depths lie outside the gem, so the ring surrounds it without making it smaller. Ink
    // to -4.2 and gold from -3.2 leave an outline of one point.
    canvas.paint(colours::ink, canvas.deeper(gem, -4.2));
    parts::bevel(canvas, gem, -3.2, 0, Material(canvas).plain(isLit ? Colour(0xE8B04A) : Colour(0x84807A)));
    // Pale, since the program writes a red number onto it.
    canvas.paint(Material(canvas).radial({middle.x - size * 0.07, middle.y - size * 0.1}, size * 0.4,
                                         {{0, isLit ? Colour(0xFFFDF0) : Colour(0xE2DED6)},
                                          {0.6F, isLit ? Colour(0xFFEFB8) : Colour(0xBEB8AE)},
                                          {1, isLit ? Colour(0xDCA850) : Colour(0x7E786E)}}),
                 canvas.deeper(gem, 0));
    // A soft highlight above and left of the middle, much weaker when the mark isn't lit.
    canvas.paint(colours::white,
                 smoothStep(0, 3,
                            canvas.measure(shapes::ellipse({middle.x - size * 0.05, middle.y - size * 0.15},
                                                           size * 0.14, size * 0.07))) *
                     (isLit ? 0.45 : 0.14));
    if (!order.has("mirror"))
    {
        return canvas;
    }
    // The mark is turned upside down and squeezed to twice the order's height, and its upper half
    // is kept. With an order of 60 by 20, the mark of 60 by 60 becomes 60 by 40, and the 20 points
    // kept show the half that was its lower one.
    Canvas reflection =
        canvas.flipped().resized(order.width, order.height * 2).cropped({0, 0, order.width, order.height});
    // Opacity falls evenly from 0.35 at the upper edge, where the reflection meets the mark, to
    // nothing at the lower one.
    reflection.keep(reflection.measure([&](double, double y) { return 0.35 * (1 - y / order.height); }));
    return reflection;
}

/// A slip of paper that turns as it falls: one half is lit, the other lies in shade.
void paintConfetti(Canvas& canvas, Point place, double size, double turn, Colour colour, double opacity)
{
    // Both halves share the fold at x = 0, from -0.35 to 0.35 of the size. The left one reaches
    // out to -1 and the right one to 0.7, with their outer edges at different heights, so the slip
    // looks bent.
    for (const int half : {0, 1})
    {
        canvas.paint(
            colour * (half == 0 ? 1.15F : 0.62F),
            canvas.drawMask(
                [&](cairo_t* pen)
                {
                    // Moving before turning makes the slip turn about its own place and not about
                    // the picture's corner.
                    cairo_translate(pen, place.x, place.y);
                    cairo_rotate(pen, turn);
                    cairo_move_to(pen, 0, -size * 0.35);
                    cairo_line_to(pen, (half == 0 ? -1 : 0.7) * size, -size * (half == 0 ? 0.15 : 0.6));
                    cairo_line_to(pen, (half == 0 ? -1 : 0.7) * size, size * (half == 0 ? 0.5 : 0.1));
                    cairo_line_to(pen, 0, size * 0.35);
                    cairo_close_path(pen);
                    cairo_fill(pen);
                }) *
                opacity);
    }
}

/// festive: an evening of lights and confetti, calm in its middle.
Canvas paintFestive(const Order& order)
{
    // The confetti loop counts through these with % 5, so that number must change with the length
    // of this list.
    constexpr std::array papers{Colour(0xF0B840), Colour(0xD84030), Colour(0x6CB03A), Colour(0x4E94D0),
                                Colour(0xFFF0C8)};
    Canvas canvas = order.canvas();
    const Point centre{order.width / 2, order.height * 0.31};
    canvas.paint(Material(canvas).radial(centre, order.height * 0.7,
                                         {{0, Colour(0xA8682A)},
                                          {0.35F, Colour(0x5E2C14)},
                                          {0.75F, Colour(0x2A120C)},
                                          {1, Colour(0x120806)}}));
    // The fixed seed repeats the same scene at each run. Lanterns and confetti draw from one
    // sequence, so one more draw among the lanterns moves all the confetti.
    cv::RNG random(9);
    // Lanterns far away, out of focus.
    for (int i = 0; i < 46; ++i)
    {
        const Point place{random.uniform(0.0, order.width), random.uniform(0.0, order.height)};
        const double radius = random.uniform(7.0, 26.0);
        const Mask disc = canvas.measure(shapes::circle(place, radius));
        // Half strength over the whole disc and another half along its outer 2.2 points: a
        // brighter ring, as a lens gives to lights out of focus.
        const Mask light = smoothStep(0, 2, disc) * 0.5 + canvas.band(disc, 0, 2.2) * 0.5;
        canvas.paint(i % 3 == 0 ? Colour(0xFFE0A0) : Colour(0xF09038), light * random.uniform(0.05, 0.2));
    }
    for (int i = 0; i < 190; ++i)
    {
        const Point place{random.uniform(0.0, order.width), random.uniform(0.0, order.height)};
        const double size = random.uniform(2.5, 8.0);
        paintConfetti(canvas, place, size, random.uniform(0.0, 6.2),
                      papers.at(static_cast<std::size_t>(i) % 5), random.uniform(0.55, 1.0));
    }
    return canvas;
}

const Recipe giftChest("giftchest", paintGiftChest);
const Recipe phaseMark("phasemark", paintPhaseMark);
const Recipe festive("festive", paintFestive);

} // namespace
} // namespace art
