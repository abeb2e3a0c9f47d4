/*
 * Small props are painted in code, each on a canvas of its own that the public function makes,
 * fills from back to front and returns. Places are given in points with y growing downwards, and
 * `scale` sets how many pixels a point takes. `fill` and `line` carry most of the drawing, and
 * `between` and `lifted` work out the corners they need. Later strokes cover earlier ones, so the
 * order of the calls decides what stands in front. Where chance plays a part, the generator starts
 * from a fixed number or from `seed`, so the same arguments give the same picture.
 */
#include "art/recipes/land/Props.h"

#include "art/paint/Material.h"
#include "art/paint/Terrain.h"
#include "art/recipes/land/Trees.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace art::props
{
namespace
{

constexpr Colour lightWood{0xC48A4C};
constexpr Colour wood{0x8E5A2C};
constexpr Colour darkWood{0x4A2C14};

void fill(Canvas& canvas, const terrain::Polygon& corners, Colour colour)
{
    canvas.paint(colour, terrain::area(canvas, corners));
}

void line(Canvas& canvas, Point from, Point to, double width, Colour colour)
{
    canvas.paint(colour, canvas.drawMask(
                             [&](cairo_t* context)
                             {
                                 cairo_move_to(context, from.x, from.y);
                                 cairo_line_to(context, to.x, to.y);
                                 cairo_set_line_width(context, width);
                                 cairo_stroke(context);
                             }));
}

// The point at `share` of the way, 0 being `from` and 1 being `to`. It isn't clamped: `drawCloth`
// goes as far as 1.01 and lands a little beyond `to`.
Point between(Point from, Point to, double share)
{
    return {from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share};
}

// Height above the ground is subtracted, because y grows downwards.
Point lifted(Point point, double by)
{
    return {point.x, point.y - by};
}

// Discs of shrinking size leave rings of one another: at radius 6 the dark tyre goes from 6 to 5,
// the light rim from 5 to 3.9, and the dark inside fills the rest. The factor 0.72 narrows
// everything sideways, as if the wheel were turned away a little. The radius must be greater than
// 2.1.
void wheel(Canvas& canvas, Point hub, double radius)
{
    const auto disc = [&](double size, Colour colour)
    { canvas.paint(colour, shapes::ellipse(hub, size * 0.72, size)); };
    disc(radius, darkWood);
    disc(radius - 1, lightWood);
    disc(radius - 2.1, Colour(0x3A2814));
    // Each line runs through the hub to both sides, so four of them make eight spokes. Their
    // angles are 0.8 apart, close to an eighth of a turn. They end at `radius - 1.4`, inside the
    // light rim.
    for (const double turn : {0.1, 0.9, 1.7, 2.5})
    {
        const Point reach{std::cos(turn) * (radius - 1.4) * 0.72, std::sin(turn) * (radius - 1.4)};
        line(canvas, {hub.x - reach.x, hub.y - reach.y}, {hub.x + reach.x, hub.y + reach.y}, 0.9, lightWood);
    }
    // Covers the place where the spokes cross.
    disc(1.5, wood);
}

/// Upright and round, of pale stone.
void drawColumn(Canvas& canvas, Point top, double bottom, double width)
{
    // Brightness depends on x alone. It peaks at 1.12 to the left of the middle, by 0.3 of the
    // width, is still about 1.08 at the left edge and falls to 0.4 at the right one, which makes
    // the flat shape look round.
    const Mask round = canvas.measure(
        [&](double x, double) { return 1.12 - 0.5 * std::pow((x - top.x + width * 0.3) / width * 1.5, 2); });
    const Box shaft{top.x - width / 2, top.y, width, bottom - top.y};
    // The ink is 0.7 wider on both sides and 0.6 longer below, so an outline remains once the
    // stone lies on it.
    canvas.paint(colours::ink,
                 shapes::rounded({shaft.x - 0.7, shaft.y, shaft.width + 1.4, shaft.height + 0.6}, 1));
    canvas.paint(shaded(Material(canvas).plain(Colour(0xD2C6A6)), round),
                 canvas.deeper(shapes::rounded(shaft, 1), 0));
}

/// Where a market stall stands on the ground, and where its awning hangs.
struct Stall
{
    // All places are points on the canvas of 46 by 44 that `marketStall` makes. The first four are
    // the feet of the corners, the others belong to the cloth, whose eaves reach out beyond the
    // posts at the left and right.
    Point left{5, 30};
    Point front{25, 40};
    Point right{41, 32};
    Point back{21, 22};
    Point ridgeLeft{14, 2};
    Point ridgeRight{32, 4};
    Point eaveLeft{2, 14};
    Point eaveFront{25, 25};
    Point eaveRight{45, 15};
};

/// Boards with a top that reaches back by `depth`.
void drawCounter(Canvas& canvas, Point from, Point to, Colour colour, Point depth)
{
    // The front is a slanted rectangle of this height. The top starts at its upper edge and is
    // shifted by `depth`, whose y is negative for a board that reaches back.
    constexpr double height = 8;
    fill(canvas, {from, to, lifted(to, height), lifted(from, height)}, colour);
    const Point a = lifted(from, height);
    const Point b = lifted(to, height);
    fill(canvas, {a, b, {b.x + depth.x, b.y + depth.y}, {a.x + depth.x, a.y + depth.y}}, Colour(0xDDB070));
    // Upright joints between the boards, beginning at 0.12 so that none falls on the left corner.
    for (double share = 0.12; share < 1; share += 0.22)
    {
        line(canvas, between(from, to, share), lifted(between(from, to, share), height), 0.6, darkWood);
    }
}

void drawWares(Canvas& canvas, const Stall& stall, int seed)
{
    constexpr std::array wares{Colour(0xD23A24), Colour(0xE8A024), Colour(0x7CB03A), Colour(0xF0E4BC),
                               Colour(0x9A4A8E)};
    cv::RNG random(static_cast<std::uint64_t>(seed) + 3);
    // Even numbers lie on the left counter, odd ones on the right, 13 on each.
    for (int i = 0; i < 26; ++i)
    {
        const bool isLeft = i % 2 == 0;
        const Point edge = isLeft ? between(stall.left, stall.front, random.uniform(0.08, 0.94))
                                  : between(stall.front, stall.right, random.uniform(0.1, 0.9));
        // The counters are 7 deep, so 3.4 inwards is about the middle of the top. Of the 10.6
        // upwards, 8 are the height of the counter and the rest follows its slant to the back.
        const Point place{edge.x + (isLeft ? 3.4 : -3.4) + random.uniform(-1.6, 1.6),
                          edge.y - 10.6 + random.uniform(-1.0, 1.0)};
        // Halving `i` gives both counters the same run of colours: 0 and 1 take the first, 2 and 3
        // the second, and 10 and 11 the first again.
        const Colour colour = wares.at(static_cast<std::size_t>(i / 2) % wares.size());
        canvas.paint(colour * 0.55F, shapes::circle({place.x + 0.3, place.y + 0.4}, 1.5));
        canvas.paint(colour, shapes::circle(place, 1.2));
    }
}

/// One slope of an awning; its stripes run down from the ridge to the hem.
void drawCloth(Canvas& canvas, Point ridgeFrom, Point ridgeTo, Point from, Point to, Colour colour,
               float light)
{
    // An odd number, so that both outer stripes have the colour of the awning.
    constexpr int stripes = 7;
    for (int i = 0; i < stripes; ++i)
    {
        const double start = static_cast<double>(i) / stripes;
        // Each stripe runs slightly under the next one, which keeps the ground from showing
        // through at the seams.
        const double end = static_cast<double>(i + 1) / stripes + 0.01;
        const Point hem = between(from, to, (start + end) / 2);
        // The fourth corner hangs 3 below the middle of the stripe's lower edge, which gives the
        // hem its points.
        fill(canvas,
             {between(ridgeFrom, ridgeTo, start),
              between(ridgeFrom, ridgeTo, end),
              between(from, to, end),
              {hem.x, hem.y + 3},
              between(from, to, start)},
             (i % 2 == 0 ? colour : Colour(0xF4EAD0)) * light);
    }
}

} // namespace

// Paints the rear and side posts, then the counters, the wares, the front post and the cloth.
// `seed` changes the wares only.
Canvas marketStall(Colour awning, double scale, int seed)
{
    Canvas canvas(46, 44, scale);
    const Stall stall;
    for (const Point post : {stall.back, stall.left, stall.right})
    {
        line(canvas, post, lifted(post, 20), 1.8, darkWood);
    }
    drawCounter(canvas, stall.left, stall.front, lightWood, {7, -3.5});
    drawCounter(canvas, stall.front, stall.right, wood, {-7, -3.5});
    drawWares(canvas, stall, seed);
    // The nearest post comes after the counters and wares because it stands before them, and ahead
    // of the cloth, which hides its top.
    line(canvas, stall.front, lifted(stall.front, 21), 1.8, wood);
    // The right slope lies in the shade.
    drawCloth(canvas, stall.ridgeRight, stall.ridgeRight, stall.eaveFront, stall.eaveRight, awning, 0.72F);
    // This slope has the whole ridge as its upper edge, whereas the right one runs up to the
    // single point `ridgeRight` and so is a triangle. Its last stripe laps over their common edge.
    drawCloth(canvas, stall.ridgeLeft, stall.ridgeRight, stall.eaveLeft, stall.eaveFront, awning, 1);
    return canvas;
}

// The far wheel and the load come first, since the sides have to hide their lower parts. The near
// wheel goes on last, over the left side.
Canvas cart(Colour load, double scale)
{
    Canvas canvas(44, 32, scale);
    const Point left{7, 18};
    const Point front{23, 26};
    const Point right{34, 20.5};
    const Point back{18, 12.5};
    line(canvas, {26, 24}, {42, 30}, 1.6, wood);
    line(canvas, {31, 21}, {43, 27}, 1.6, darkWood);
    wheel(canvas, {30, 20}, 6);
    // Three ovals, each smaller, lighter and further to the upper left, make a rounded pile lit
    // from there. Its lower half vanishes behind the sides.
    canvas.paint(load * 0.7F, shapes::ellipse({21, 12}, 12.5, 8));
    canvas.paint(load, shapes::ellipse({20, 10.6}, 11, 6.4));
    canvas.paint(load * 1.12F, shapes::ellipse({17.5, 8.8}, 6, 3));
    fill(canvas, {left, front, lifted(front, 8), lifted(left, 8)}, lightWood);
    fill(canvas, {front, right, lifted(right, 8), lifted(front, 8)}, wood);
    for (const double height : {2.6, 5.2})
    {
        line(canvas, lifted(left, height), lifted(front, height), 0.7, darkWood);
        line(canvas, lifted(front, height), lifted(right, height), 0.7, darkWood);
    }
    for (const Point corner : {left, front, right, back})
    {
        // Leaves out `back` itself, whose post would be painted over the load though it stands
        // behind it. The other three corners lie lower on the canvas and pass.
        if (corner.y > back.y)
        {
            line(canvas, corner, lifted(corner, 9), 1.4, darkWood);
        }
    }
    wheel(canvas, {14, 23.5}, 7);
    return canvas;
}

Canvas flowerBed(double width, double scale, int seed)
{
    constexpr std::array blossoms{Colour(0xE8483A), Colour(0xF4C23C), Colour(0xF6F0E4), Colour(0xC068C8),
                                  Colour(0xF08ABC)};
    cv::RNG random(static_cast<std::uint64_t>(seed) * 31 + 7);
    // The bush is grown once and drawn three times, which is enough under the blossoms.
    const Canvas leaves = trees::grown("bush", width * 0.36, scale, seed);
    Canvas canvas(width, width * 0.5, scale);
    // Feet are shares of the width and height, sorted from back to front so that nearer bushes
    // overlap those behind.
    for (const Point foot : {Point{0.35, 0.72}, Point{0.66, 0.78}, Point{0.5, 1.0}})
    {
        canvas.draw(leaves, foot.x * width - leaves.width() / 2, foot.y * canvas.height() - leaves.height());
    }
    const int count = static_cast<int>(width * 1.1);
    for (int i = 0; i < count; ++i)
    {
        const double turn = random.uniform(0.0, fullTurn);
        // The root spreads the blossoms evenly over the disc; without it they would crowd in the
        // middle. None lies further out than 0.4 of the width.
        const double out = std::sqrt(random.uniform(0.0, 1.0)) * 0.4;
        const Point place{width * (0.5 + std::cos(turn) * out),
                          canvas.height() * (0.62 + std::sin(turn) * out * 0.7)};
        // The draw is 0 or 1, so a bed has at most two colours, neighbours in the list. Seed 24
        // gives the entries 4 and 0. A negative seed wraps to a large number, and the remainder
        // still is a valid index.
        const Colour colour =
            blossoms.at(static_cast<std::size_t>(random.uniform(0, 2) + seed) % blossoms.size());
        canvas.paint(colour * 0.6F, shapes::circle({place.x + 0.2, place.y + 0.5}, 1.05));
        canvas.paint(colour, shapes::circle(place, 0.9));
    }
    return canvas;
}

Canvas heap(Colour colour, double width, double scale, int seed)
{
    Canvas canvas(width, width * 0.6, scale);
    cv::RNG random(static_cast<std::uint64_t>(seed) * 77 + 1);
    // Lumps grow with the heap but not below 1.5: a width of 34 gives 2.55, and anything under 20
    // gives the minimum.
    const double lump = std::max(1.5, width * 0.075);
    constexpr int rows = 7;
    for (int row = 0; row < rows; ++row)
    {
        // From the top at the back down to the wide front.
        const double share = (row + 1.0) / rows;
        const double y = canvas.height() * (0.22 + 0.66 * share);
        // Lower rows are wider and hold more. At a width of 34 the first row has 3 lumps and the
        // last 9.
        const int count = static_cast<int>(3 + share * width / lump * 0.5);
        for (int i = 0; i < count; ++i)
        {
            // Each lump keeps to its own slot, so they stay in order from left to right, and
            // `across` stays between -0.5 and 0.5.
            const double across = (i + random.uniform(0.2, 0.8)) / count - 0.5;
            // The rows widen from 0.3 to 0.9 of the canvas. The cosine sets the middle of a row
            // lower than its ends, so the heap bulges towards the viewer.
            const Point place{width * (0.5 + across * (0.2 + 0.7 * share)),
                              y - lump + std::cos(across * 3) * lump * 0.6};
            const double size = lump * random.uniform(0.75, 1.2);
            // Besides the chance, lumps get darker from left to right, by about half in all.
            const float light = static_cast<float>(random.uniform(0.8, 1.15) - across * 0.5);
            canvas.paint(colour * 0.45F, shapes::ellipse({place.x + 0.5, place.y + 0.6}, size, size * 0.82));
            canvas.paint(colour * light, shapes::ellipse(place, size * 0.88, size * 0.7));
            // The small constant is added because a factor alone would leave hardly any gleam on a
            // nearly black colour.
            canvas.paint(
                colour * (light * 1.5F) + Colour(0.05F, 0.05F, 0.05F),
                shapes::ellipse({place.x - size * 0.25, place.y - size * 0.25}, size * 0.42, size * 0.3));
        }
    }
    return canvas;
}

Canvas timber(double scale)
{
    Canvas canvas(46, 34, scale);
    const auto trunk = [&](Point end)
    {
        // All trunks run the same way, to the upper right, so they look parallel.
        const Point far{end.x + 26, end.y - 13};
        // Three strokes of shrinking width: the outline, the bark, and a streak of light moved to
        // the upper left. The cut end comes after them and covers where they begin.
        line(canvas, end, far, 7, darkWood);
        line(canvas, {end.x - 0.4, end.y - 0.8}, {far.x - 0.4, far.y - 0.8}, 5.2, wood);
        line(canvas, {end.x - 1, end.y - 2}, {far.x - 1, far.y - 2}, 1.6, Colour(0xA87A48));
        canvas.paint(darkWood, shapes::ellipse(end, 3.2, 3.7));
        canvas.paint(Colour(0xE0B878), shapes::ellipse(end, 2.6, 3.1));
        canvas.paint(Colour(0xB4884C), shapes::ellipse(end, 1.3, 1.6));
    };
    // Three at the bottom, two above the gaps between them, one on top. The lower layers must come
    // first, as the upper ones overlap them.
    for (const Point end :
         {Point{18, 30}, Point{11.5, 27}, Point{5, 24}, Point{14.5, 24}, Point{8.2, 21}, Point{11.4, 18}})
    {
        trunk(end);
    }
    return canvas;
}

Canvas pier(double length, double scale)
{
    constexpr double slope = 0.5;
    constexpr double width = 15;
    // Leaves 2 points free on both sides. The lowest post ends at `length * slope + 28.5`, and the
    // canvas is 2.5 higher than that.
    Canvas canvas(length + width + 4, length * slope + width + 16, scale);
    // Turns a place on the deck into one on the canvas. `along` leads right and down, `across`
    // right and up, so `across` 0 is the near edge and `width` the far one.
    const auto at = [&](double along, double across) {
        return Point{2 + along + across, 8 + along * slope + width * 0.5 - across * 0.5};
    };
    const auto posts = [&](double across)
    {
        // Four posts, the last one 2 before the end: a length of 70 puts them at 8, 28, 48 and 68.
        // The length must be well above 10, because the step is no longer positive at 10 and the
        // loop would not end.
        for (double along = 8; along <= length; along += (length - 10) / 3)
        {
            const Point top = at(along, across);
            line(canvas, {top.x, top.y - 3}, {top.x, top.y + 13}, 3, darkWood);
            line(canvas, {top.x - 0.6, top.y - 3}, {top.x - 0.6, top.y + 13}, 1.2, wood);
        }
    };
    // The far row goes under the deck, the near row on top of it at the end.
    posts(width);
    // The thickness of the deck, first along the near side, then at the end over the water, which
    // is darker.
    fill(canvas,
         {at(0, 0), at(length, 0), {at(length, 0).x, at(length, 0).y + 3}, {at(0, 0).x, at(0, 0).y + 3}},
         darkWood);
    fill(canvas,
         {at(length, 0),
          at(length, width),
          {at(length, width).x, at(length, width).y + 3},
          {at(length, 0).x, at(length, 0).y + 3}},
         darkWood * 0.8F);
    cv::RNG random(5);
    // Planks of 3.5 with a gap of 0.5. The last one is cut off at `length`.
    for (double along = 0; along < length; along += 4)
    {
        const double end = std::min(length, along + 3.5);
        fill(canvas, {at(along, 0), at(end, 0), at(end, width), at(along, width)},
             mix(wood, lightWood, random.uniform(0.1F, 0.9F)));
    }
    posts(0);
    return canvas;
}

Canvas fountain(double scale)
{
    Canvas canvas(84, 64, scale);
    const double middle = 42;
    const auto oval = [&](double y, double radiusX, double radiusY) {
        return canvas.measure(shapes::ellipse({middle, y}, radiusX, radiusY));
    };
    const Material material(canvas);
    const Texture lit =
        material.slanting({{0, Colour(0xF0E6CA)}, {0.5F, Colour(0xC8BA98)}, {1, Colour(0x8E8268)}});
    // The rim is made of blocks.
    const Mask joints = canvas.measure(
        [&](double x, double y)
        {
            // Stretching y by 2.1 nearly makes the flat oval a circle, so the blocks look equally
            // long all round. The angle then runs from -11 to 11, and a joint lies at each whole
            // number, 22 in all.
            const double turn = std::atan2((y - 42) * 2.1, x - middle) / std::numbers::pi * 11;
            return std::abs(turn - std::round(turn)) < 0.06 ? 0.62 : 1.0;
        });
    // The basin is built upwards from ovals: outline, shaded outer wall, dark edge, lit rim,
    // hollow. Each one leaves just a strip of the one before, so their order can't change.
    canvas.paint(Colour(0x2A2016), canvas.deeper(oval(46, 39.6, 17.2), 0));
    canvas.paint(shaded(lit * 0.72, joints), canvas.deeper(oval(45, 39, 17), 0));
    canvas.paint(Colour(0x5A4E3A), canvas.deeper(oval(41.2, 39, 17), 0));
    canvas.paint(shaded(lit, joints), canvas.deeper(oval(40.4, 38.6, 16.8), 0));
    canvas.paint(Colour(0x4A4232), canvas.deeper(oval(40.6, 33, 13.8), 0));
    // Sits a little lower than the hollow, which leaves the dark inner wall visible at the back.
    const Mask pool = oval(41.8, 32.2, 12.8);
    const Mask ripples = canvas.measure(
        [&](double x, double y)
        {
            const double away = std::hypot(x - middle, (y - 41.8) * 2.4);
            // Rings about 5.7 apart. The last term takes off about 0.5 by the edge, so the water
            // goes from bright in the middle to deep blue outside.
            return 0.5 + 0.1 * std::sin(away * 1.1) - away / 60;
        });
    canvas.paint(colourise(ripples + material.bumps(5, 3, 2) * 0.06,
                           {{0, Colour(0x1C6486)}, {0.45F, Colour(0x4AA6C2)}, {0.7F, Colour(0xC4EEF2)}}),
                 canvas.deeper(pool, 0));
    // The short foot stands in the water, and the stem begins inside it. The upper bowl follows
    // because it has to cover the top of the stem.
    drawColumn(canvas, {middle, 36}, 43, 13);
    drawColumn(canvas, {middle, 18}, 38, 6.4);
    canvas.paint(Colour(0x3E3626), canvas.deeper(oval(19.4, 14, 5.6), 0));
    canvas.paint(lit, canvas.deeper(oval(18, 13.6, 5.4), 0));
    canvas.paint(Colour(0x5EB4CA), canvas.deeper(oval(18.2, 10.8, 3.6), 0));
    return canvas;
}

} // namespace art::props
