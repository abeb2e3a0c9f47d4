// A knight at full gallop, seen from the side. Horse and rider are built of joints, so that every
// phase of a stride can be drawn at any size.

#include "art/paint/Icon.h"
#include "art/paint/Particles.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// A round place on a limb. Limbs run smoothly from one joint to the next.
struct Joint
{
    Point place;
    double radius = 1;
};
using Limb = std::vector<Joint>;

/// From a joint onwards; degrees from straight down, positive to the front.
Point reached(Point from, double degrees, double length)
{
    const double angle = degrees / 360 * fullTurn;
    return {from.x + std::sin(angle) * length, from.y + std::cos(angle) * length};
}

double wave(double phase)
{
    return std::sin(phase * fullTurn);
}

/// A cloth that is held at one edge and streams behind. It hangs lower the further it reaches.
struct Cloth
{
    Point top;
    Point bottom;
    Point reach;
    double phase;

    Point at(double along, double across) const
    {
        const double flutter = wave(phase - along * 0.9 + across * 0.15) * 5 * along;
        return {top.x + (bottom.x - top.x) * across + reach.x * along * (1 - 0.22 * across * along),
                top.y + (bottom.y - top.y) * across + reach.y * along + 7 * along * across + flutter};
    }

    void traceAlong(cairo_t* pen, double across, bool isBackwards) const
    {
        for (int step = 0; step <= 20; ++step)
        {
            const Point place = at((isBackwards ? 20 - step : step) / 20.0, across);
            cairo_line_to(pen, place.x, place.y);
        }
    }
};

/// Draws into a picture, in units of the horse; its middle is (0, 0).
class Figure
{
public:
    Figure(Canvas& picture, Point horseMiddle, double pointsPerUnit, double pitchDegrees)
        : canvas(picture), middle(horseMiddle), size(pointsPerUnit), pitch(pitchDegrees)
    {
    }

    void draw(const std::vector<Limb>& limbs, const Tones& tones, double bevel = 3.2) const
    {
        fill(
            [&limbs](cairo_t* pen)
            {
                for (const Limb& limb : limbs)
                {
                    trace(pen, limb);
                }
                cairo_fill(pen);
            },
            tones, bevel);
    }

    void drawCloth(Point top, Point bottom, Point reach, double phase, const Tones& tones) const
    {
        const Cloth cloth{top, bottom, reach, phase};
        fill(
            [&](cairo_t* pen)
            {
                cloth.traceAlong(pen, 0, false);
                cloth.traceAlong(pen, 1, true);
                cairo_close_path(pen);
                cairo_fill(pen);
            },
            tones, 2);
        const Mask hem = mask(canvas,
                              [&](cairo_t* pen)
                              {
                                  for (const double across : {0.06, 0.3, 0.5, 0.7, 0.94})
                                  {
                                      const Point place = cloth.at(0.93, across);
                                      cairo_line_to(pen, place.x, place.y);
                                  }
                                  cairo_set_line_width(pen, 2);
                                  cairo_stroke(pen);
                              });
        canvas.paint(Colour(0xF2C04C), hem);
        for (const double across : {0.3, 0.55, 0.8})
        {
            const Mask fold = mask(canvas,
                                   [&](cairo_t* pen)
                                   {
                                       cloth.traceAlong(pen, across, false);
                                       cairo_set_line_width(pen, 1.3);
                                       cairo_stroke(pen);
                                   });
            canvas.paint(tones.dark, fold * 0.5);
        }
    }

private:
    using Draw = std::function<void(cairo_t*)>;

    static void trace(cairo_t* pen, const Limb& limb)
    {
        for (std::size_t joint = 0; joint + 1 < limb.size(); ++joint)
        {
            const Joint& from = limb[joint];
            const Joint& to = limb[joint + 1];
            const double length = std::hypot(to.place.x - from.place.x, to.place.y - from.place.y);
            const int steps = 2 + static_cast<int>(length / (0.25 * std::min(from.radius, to.radius) + 0.05));
            for (int step = 0; step <= steps; ++step)
            {
                const double share = static_cast<double>(step) / steps;
                cairo_new_sub_path(pen);
                cairo_arc(pen, from.place.x + (to.place.x - from.place.x) * share,
                          from.place.y + (to.place.y - from.place.y) * share,
                          from.radius + (to.radius - from.radius) * share, 0, fullTurn);
            }
        }
    }

    Mask mask(const Canvas& where, const Draw& draw) const
    {
        return where.drawMask(
            [&](cairo_t* pen)
            {
                cairo_translate(pen, middle.x, middle.y);
                cairo_rotate(pen, pitch / 360 * fullTurn);
                cairo_scale(pen, size, size);
                draw(pen);
            });
    }

    void fill(const Draw& draw, const Tones& tones, double bevel) const
    {
        constexpr int oversampling = 2;
        const Canvas fine(canvas.width(), canvas.height(), canvas.scale * oversampling);
        canvas.draw(embossed(mask(fine, draw), canvas.scale, oversampling,
                             {.tones = tones, .outline = 0.9 * size, .bevel = bevel * size}),
                    0, 0);
    }

    Canvas& canvas;
    Point middle;
    double size;
    double pitch;
};

/// Legs reach furthest ahead at phase 0, push back until 0.5, and are folded on their way forward.
Limb foreleg(double phase)
{
    const double swing = std::cos(phase * fullTurn);
    const double folded = std::max(0.0, -wave(phase));
    const Point elbow{23, 6};
    const double forearm = 8 + 48 * swing;
    const Point knee = reached(elbow, forearm, 19);
    const double cannon = forearm - 105 * folded - 4;
    const Point fetlock = reached(knee, cannon, 14);
    const Point hoof = reached(fetlock, cannon + 24 - 60 * folded, 5);
    return {{{elbow.x - 1, elbow.y - 6}, 8}, {elbow, 6}, {knee, 3.3}, {fetlock, 2.3}, {hoof, 3}};
}

Limb hindleg(double phase)
{
    const double swing = std::cos(phase * fullTurn);
    const double folded = std::max(0.0, -wave(phase));
    const Point stifle{-24 + 5 * swing, 8};
    const double gaskin = -30 + 42 * swing;
    const Point hock = reached(stifle, gaskin, 18);
    const double cannon = gaskin + 20 + 12 * swing + 48 * folded;
    const Point fetlock = reached(hock, cannon, 15);
    const Point hoof = reached(fetlock, cannon + 22 - 80 * folded, 5);
    return {{{-27, -2}, 12}, {stifle, 8.5}, {hock, 3.6}, {fetlock, 2.4}, {hoof, 3.1}};
}

/// Hair or cloth that streams behind, from its root to its tip.
Limb streaming(Point root, Point tip, double thick, double phase, double swing)
{
    Limb limb;
    constexpr int joints = 6;
    for (int joint = 0; joint <= joints; ++joint)
    {
        const double share = static_cast<double>(joint) / joints;
        limb.push_back({{root.x + (tip.x - root.x) * share,
                         root.y + (tip.y - root.y) * share + wave(phase - share * 0.8) * swing * share},
                        thick * (0.55 + 0.9 * std::sin(share * 2.3)) * (1 - 0.55 * share)});
    }
    return limb;
}

Limb hoofOf(const Limb& leg)
{
    const Joint& fetlock = leg[leg.size() - 2];
    const Joint& hoof = leg.back();
    const Point top{(fetlock.place.x + 2 * hoof.place.x) / 3, (fetlock.place.y + 2 * hoof.place.y) / 3};
    return {{top, 2.5}, {hoof.place, 3.1}};
}

void drawHorse(const Figure& figure, double phase)
{
    const Tones coat{Colour(0xCE9458), Colour(0x945C32), Colour(0x543218)};
    const Tones farCoat{Colour(0x7A5230), Colour(0x593820), Colour(0x341F10)};
    const Tones hair{Colour(0x6A4A30), Colour(0x3C2818), Colour(0x1E120A)};
    const std::vector<Limb> farLegs{foreleg(phase + 0.12), hindleg(phase + 0.62)};
    const std::vector<Limb> legs{foreleg(phase), hindleg(phase + 0.5)};

    figure.draw(farLegs, farCoat);
    figure.draw({hoofOf(farLegs[0]), hoofOf(farLegs[1])}, hair, 1);
    figure.draw({streaming({-36, -8}, {-68, -4}, 5, phase, 8)}, hair, 2);
    figure.draw({{{{-27, -3}, 13}, {{-8, 0}, 12.5}, {{14, 0}, 13}, {{24, -4}, 11.5}},
                 {{{22, -7}, 11}, {{34, -20}, 7.8}, {{42, -30}, 6.4}},
                 {{{42, -31}, 6.4}, {{50, -26}, 5}, {{57, -21}, 4}},
                 {{{40, -35}, 2.2}, {{39, -42}, 0.8}},
                 legs[0],
                 legs[1]},
                coat);
    figure.draw({hoofOf(legs[0]), hoofOf(legs[1])}, hair, 1);
    figure.draw({{{{47.5, -31}, 1}, {{48.5, -30.6}, 1}}, {{{59, -21}, 0.6}, {{59.6, -20.6}, 0.6}}}, hair,
                0.5);
    figure.draw(
        {streaming({40, -37}, {12, -30}, 4, phase + 0.2, 4), streaming({34, -29}, {10, -20}, 4, phase, 3)},
        hair, 2);
}

/// One picture of the gallop; `phase` runs through a stride from 0 to 1. Hooves touch the ground 47 units
/// below the middle, the plume flies 62 above it.
void drawKnight(Canvas& canvas, Point middle, double size, double phase)
{
    const Tones& steel = iconTones("steel");
    const Tones& red = iconTones("red");
    const Tones& gold = iconTones("gold");
    const double leap = wave(phase + 0.1);
    const double sway = wave(phase + 0.2);
    const Figure figure(canvas, {middle.x, middle.y - 3.5 * size * leap}, size, 5 * wave(phase + 0.35));
    const Point hand{20, -24};
    const Point shoulder{7 + sway, -38};

    figure.drawCloth({4 + sway, -45}, {-5, -20}, {-50, 2}, phase, red);
    drawHorse(figure, phase);
    // Saddle cloth, girth, bridle and reins.
    figure.drawCloth({8, -12}, {9, 7}, {-24, 0}, phase + 0.4, red);
    figure.draw({{{{15, 9}, 1}, {{32, -6}, 1}},
                 {{{51, -31}, 0.9}, {{48, -21}, 0.9}},
                 {{{56, -25}, 0.9}, {{54, -18}, 0.9}},
                 {{{54, -20}, 0.7}, {hand, 0.7}}},
                gold, 0.8);
    // The rider leans into the ride.
    figure.draw({{{{-3, -12}, 5.5}, {{9, -4}, 4.4}, {{5, 9}, 3.2}, {{10, 11}, 2.4}}}, steel, 2);
    figure.draw({{{{7.5, -4}, 2}, {{8, -4}, 2}}}, gold, 1);
    figure.draw({{{{-2, -16}, 6.4}, {{2, -26}, 6}, {shoulder, 7.4}}}, steel, 2.8);
    figure.draw({{{{-7, -19}, 1.3}, {{5, -22}, 1.3}}}, gold, 1);
    figure.draw({{{{-10, -22}, 1.3}, {{62, -37}, 1}}}, iconTones("wood"), 0.8);
    figure.draw({{{{61, -36.8}, 2.2}, {{72, -39}, 0.4}}}, steel, 0.8);
    figure.drawCloth({59, -40}, {58, -33}, {-22, -2}, phase * 2, red);
    figure.draw({{{shoulder, 4.8}, {{12, -27}, 3.6}, {hand, 3}}}, steel, 1.8);
    figure.draw({{{shoulder, 5.6}, {{shoulder.x + 0.5, shoulder.y + 1}, 5.6}}}, gold, 2);
    figure.draw({{{shoulder, 3.8}, {{shoulder.x + 0.5, shoulder.y + 1}, 3.8}}}, steel, 2);
    figure.draw({streaming({10 + sway, -55}, {-12, -57}, 4, phase * 2 + 0.3, 4)}, red, 1.6);
    figure.draw({{{{11 + sway, -48}, 6.4}, {{12.5 + sway, -46}, 5.8}}}, steel, 2.6);
    figure.draw({{{{12 + sway, -47.5}, 0.9}, {{18 + sway, -47}, 0.9}}},
                {colours::ink, colours::ink, colours::ink}, 0.5);
}

/// gallop: the knight crosses the picture from left to right and raises dust.
Canvas paintGallop(const Order& order)
{
    constexpr double size = 1.25;
    constexpr double framesPerStride = 6;
    constexpr int clouds = 16;
    Canvas canvas = order.canvas();
    const double ground = order.height - 14;
    const double way = order.width * 1.75 / order.frames;
    const double x = way * order.frame - order.width * 0.36;
    std::vector<particles::Billow> dust;
    for (int i = 0; i < clouds; ++i)
    {
        // Each cloud stays where a hoof has struck.
        const int struck = order.frame - i;
        const double age = static_cast<double>(i) / clouds;
        dust.push_back(
            {.centre = {x - way * i * 0.62 - 24, ground - 4 - 18 * age - 5 * particles::chance(struck, 1)},
             .radius = 6 + 17 * std::sqrt(age),
             .density = 0.75 * std::pow(1 - age, 1.5),
             .kind = struck & 7});
    }
    canvas.draw(particles::cloud(canvas, dust, {Colour(0xF6E6C2), Colour(0xD0B486), Colour(0x8E7248)}), 0, 0);
    const Mask shadow = canvas.measure(shapes::ellipse({x, ground}, 62, 7));
    canvas.paint(colours::black, smoothStep(0, 5, shadow) * 0.35);
    drawKnight(canvas, {x, ground - 47 * size}, size, order.frame / framesPerStride);
    return canvas;
}

/// runner: the same knight in place, over the loading bar.
Canvas paintRunner(const Order& order)
{
    Canvas canvas = order.canvas();
    const double size = order.width / 142;
    drawKnight(canvas, {order.width * 0.49, order.height - 3 - 47 * size}, size, order.progress());
    return canvas;
}

const Recipe gallop("gallop", paintGallop);
const Recipe runner("runner", paintRunner);

} // namespace
} // namespace art
