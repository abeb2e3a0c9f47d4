// The eagle that circles over the maps, seen from above, and its shadow.

#include "art/paint/Canvas.h"
#include "art/tool/Recipe.h"

#include <array>
#include <cmath>

namespace art
{
namespace
{

/// Draws the bird as it flies upwards round (0, 0). Its wings reach 30 points to both sides.
class Eagle
{
public:
    /// `beat` runs from 0, wings spread, once round the stroke to 1.
    Eagle(Canvas& picture, double beat)
        : canvas(picture), spread(0.82 + 0.18 * std::cos(beat * fullTurn)),
          lift(0.5 * std::sin(beat * fullTurn))
    {
    }

    // The whole outline goes first in dark brown, 1.5 points wider than the bird, and the parts
    // cover all but that rim. Within the parts the order matters too: each lighter piece lies on
    // the darker one before.
    void paint()
    {
        fill(
            Colour(0x1E130B), [this](cairo_t* pen) { silhouette(pen); }, 1.5);
        fill(Colour(0xE9DDBE), [](cairo_t* pen) { tail(pen, 0); });
        // Three points shorter than the pale tail beneath, which leaves a light tip showing.
        fill(Colour(0x5A3E24), [](cairo_t* pen) { tail(pen, 3); });
        for (const int side : {-1, 1})
        {
            // The right wing is lighter than the left, and both brighten as they lift: with level
            // wings 0.92 and 1.08, at the highest lift 1.07 and 1.23.
            const double light = 1 + side * 0.08 + lift * 0.3;
            fill(Colour(0x3F2A18) * light, [&](cairo_t* pen) { flightFeathers(pen, side); });
            fill(Colour(0x76512D) * light, [&](cairo_t* pen) { arm(pen, side, 1); });
            fill(Colour(0xA87A44) * light, [&](cairo_t* pen) { arm(pen, side, 0.55); });
        }
        fill(Colour(0x7E5830), [](cairo_t* pen) { oval(pen, {0, 1}, 3.6, 10); });
        fill(Colour(0x9C7040), [](cairo_t* pen) { oval(pen, {-0.9, -0.5}, 1.7, 7.5); });
        fill(Colour(0xF6ECD2), [](cairo_t* pen) { oval(pen, {0, -10.5}, 2.9, 4); });
        fill(Colour(0xF0B030), [](cairo_t* pen) { oval(pen, {0, -15}, 1.2, 2); });
    }

private:
    using Draw = std::function<void(cairo_t*)>;

    // Paints one piece in the bird's own measure, with (0, 0) in the middle of the canvas. `draw`
    // only lays the path; stroke and fill happen here.
    void fill(Colour colour, const Draw& draw, double rim = 0)
    {
        canvas.paint(colour, canvas.drawMask(
                                 [&](cairo_t* pen)
                                 {
                                     cairo_translate(pen, canvas.width() / 2, canvas.height() / 2);
                                     // Its way leads as far up as to the left.
                                     cairo_rotate(pen, -fullTurn / 8);
                                     draw(pen);
                                     // A stroke lies half inside its path, so twice the rim is
                                     // needed to reach that far out. The path has to be preserved,
                                     // or nothing would be left to fill.
                                     cairo_set_line_width(pen, rim * 2);
                                     cairo_set_line_join(pen, CAIRO_LINE_JOIN_ROUND);
                                     rim > 0 ? cairo_stroke_preserve(pen) : void();
                                     cairo_fill(pen);
                                 }));
    }

    static void oval(cairo_t* pen, Point centre, double radiusX, double radiusY)
    {
        // Without a new sub-path the arc would be joined by a line to whatever was drawn before.
        cairo_new_sub_path(pen);
        cairo_save(pen);
        cairo_translate(pen, centre.x, centre.y);
        cairo_scale(pen, radiusX, radiusY);
        cairo_arc(pen, 0, 0, 1, 0, fullTurn);
        // The path keeps its stretched shape, while the pen gets its even scale back, so a rim is
        // equally wide all round.
        cairo_restore(pen);
        cairo_close_path(pen);
    }

    static void outline(cairo_t* pen, std::initializer_list<Point> corners)
    {
        cairo_new_sub_path(pen);
        for (const Point& corner : corners)
        {
            cairo_line_to(pen, corner.x, corner.y);
        }
        cairo_close_path(pen);
    }

    static void tail(cairo_t* pen, double tip)
    {
        outline(pen,
                {{-2.4, 9}, {2.4, 9}, {5.6, 18 - tip}, {2, 19.5 - tip}, {-2, 19.5 - tip}, {-5.6, 18 - tip}});
    }

    /// The wing without its tip, from the shoulder outwards; `depth` is how far it reaches back.
    void arm(cairo_t* pen, int side, double depth) const
    {
        // Mirrors for the left side, draws the wing in by the spread and shifts points further
        // forward the further out they lie.
        const auto at = [&](double x, double y) { return Point{side * x * spread, y - x * lift * 0.12}; };
        outline(pen, {at(1, -7), at(9, -10.5), at(17, -10), at(20, -8), at(19, -8 + 9 * depth),
                      at(11, -7 + 11 * depth), at(1, -5 + 12 * depth)});
    }

    /// Spread like fingers at the tip, shorter along the wing.
    void flightFeathers(cairo_t* pen, int side) const
    {
        constexpr std::array tips{Point{26, -15}, Point{29.5, -11}, Point{30, -6.5}, Point{28, -1.5},
                                  Point{24, 2.5}, Point{18, 6},     Point{11, 7.5}};
        for (std::size_t i = 0; i < tips.size(); ++i)
        {
            // The roots move inwards from 17 for the first feather to 6.2 for the last.
            const double root = 17 - static_cast<double>(i) * 1.8;
            // The tips bend more than the arm, 0.16 against 0.12, so the wing curves: at full lift
            // a tip at 30 moves 2.4 points.
            const Point tip{side * tips[i].x * spread, tips[i].y - tips[i].x * lift * 0.16};
            outline(pen, {{side * root * spread, -9},
                          tip,
                          {tip.x - side * 0.8, tip.y + 1.8},
                          {side * root * spread, -3}});
        }
    }

    // Has to hold every part that reaches the edge of the bird, in the same measures as in paint,
    // or the rim would break there.
    void silhouette(cairo_t* pen) const
    {
        for (const int side : {-1, 1})
        {
            flightFeathers(pen, side);
            arm(pen, side, 1);
        }
        tail(pen, 0);
        oval(pen, {0, 1}, 3.6, 10);
        oval(pen, {0, -10.5}, 2.9, 4);
        oval(pen, {0, -15}, 1.2, 2);
    }

    Canvas& canvas;
    // Between 1 with the wings spread and 0.64 in the middle of the stroke, where the tips reach
    // only 19.2 points.
    double spread;
    // From 0.5 a quarter into the stroke to -0.5 at three quarters, and 0 at both ends, so that
    // the clip closes.
    double lift;
};

/// eagle [shadow]: it beats its wings on the way to the upper left.
Canvas paintEagle(const Order& order)
{
    Canvas canvas = order.canvas();
    Eagle(canvas, order.progress()).paint();
    if (!order.has("shadow"))
    {
        return canvas;
    }
    Canvas shadow = order.canvas();
    // Takes its shape from the finished bird, so the shadow matches it in every frame and lies at
    // the same place in a canvas of equal size.
    shadow.paint(colours::black, canvas.alpha() * 0.34);
    return shadow.blurred(1.3);
}

const Recipe eagle("eagle", paintEagle);

} // namespace
} // namespace art
