// Engines of war and carts, put together from beams and wheels and seen at an angle like the
// soldiers beside them.

#include "art/paint/Figures.h"
#include "art/paint/Icon.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/recipes/Particles.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>
#include <stdexcept>

namespace art
{
namespace
{

using particles::puff;

constexpr double fullTurn = 2 * std::numbers::pi;

/// A place on a machine: forward is where it strikes, side to its right, up from the ground.
struct Spot
{
    double forward = 0;
    double side = 0;
    double up = 0;
};

// Collects the parts of one machine and paints them from back to front. The calls to beam, wheel
// and picture only store a depth and a closure; nothing reaches the canvas before draw. The
// closures hold `this`, so the machine must stay at its place, neither copied nor moved, between
// adding parts and drawing them. The canvas is held by reference and has to outlive it.
class Machine
{
public:
    /// `origin` is where the middle of its foot stands in the picture.
    Machine(Canvas& target, Point place, double size, bool toUpperRight)
        : canvas(target), origin(place), unit(size), direction(toUpperRight ? 1 : -1)
    {
    }

    // Forward and side both run along slanted ground lines, half as steep as a diagonal before the
    // width is narrowed by 0.82. With unit 30 and direction 1, one step forward moves 24.6 right
    // and 15 up, one step to the side 24.6 right and 15 down. Direction -1 reverses both, while up
    // stays up.
    Point project(Spot spot) const
    {
        const double right = direction * spot.forward + direction * spot.side;
        const double down = (-direction * spot.forward + direction * spot.side) * 0.5;
        return {origin.x + right * unit * 0.82, origin.y + (down - spot.up) * unit};
    }

    // Thickness is given in machine units, like the spots. Only the pointer `tone` is kept until
    // draw, so it must point to text that lives that long, as a literal does.
    void beam(Spot from, Spot to, double thickness, const char* tone)
    {
        parts.push_back({depthOf(from, to), [=, this]
                         { drawBeam(project(from), project(to), thickness * unit, iconTones(tone)); }});
    }

    // The hub alone decides the depth, so a wheel is sorted as a whole and no beam can pass
    // between its spokes.
    void wheel(Spot centre, double radius, double turn)
    {
        parts.push_back({depthOf(centre, centre), [=, this] { drawWheel(centre, radius, turn); }});
    }

    void picture(const Canvas& figure, Spot foot)
    {
        // The closure keeps its own Canvas object, because the callers pass a temporary that is
        // gone before draw runs.
        parts.push_back({depthOf(foot, foot), [=, this]
                         {
                             const Point place = project(foot);
                             // The foot lies in the middle of the figure's width and 83 percent
                             // down its height, which leaves room below it for what the picture
                             // holds under the feet.
                             canvas.draw(figure, place.x - figure.width() / 2,
                                         place.y - figure.height() * 0.83);
                         }});
    }

    void draw()
    {
        // Far parts come first and near ones paint over them. The sort is stable, so parts of
        // equal depth keep the order in which they were added. The list is not emptied: a second
        // call would paint everything again.
        std::ranges::stable_sort(parts, {}, &Part::depth);
        for (const Part& part : parts)
        {
            part.paint();
        }
    }

private:
    struct Part
    {
        double depth;
        std::function<void()> paint;
    };

    /// What stands lower on the screen is nearer; of two at the same place the higher one covers.
    double depthOf(Spot from, Spot to) const
    {
        const double forward = (from.forward + to.forward) / 2;
        const double side = (from.side + to.side) / 2;
        // For a cannon at rest that strikes to the lower left, the wheel at side 0.42 gets -0.29,
        // the rear of the barrel 0.08 and the wheel at side -0.42 gets 0.55. So the barrel covers
        // the far wheel and is covered by the near one.
        return direction * (side - forward) + 0.3 * (from.up + to.up) / 2;
    }

    // Paints a bar with round ends by measuring how far each place lies from the line between both
    // points. Thickness is in picture units here, already multiplied by `unit`.
    void drawBeam(Point from, Point to, double thickness, const Tones& tones)
    {
        const Point way{to.x - from.x, to.y - from.y};
        // The lower limit keeps the divisions below defined when both ends fall on one point; the
        // beam then becomes a round dot.
        const double length = std::max(0.01, std::hypot(way.x, way.y));
        const Point across{-way.y / length, way.x / length};
        // Gives the offset from the nearest point on the middle line. The clamp makes the ends
        // round: for a beam from (0, 0) to (10, 0), the place (12, 1) is measured from (10, 0) and
        // yields (2, 1).
        const auto near = [&](double x, double y)
        {
            const double share =
                std::clamp(((x - from.x) * way.x + (y - from.y) * way.y) / (length * length), 0.0, 1.0);
            return Point{x - from.x - way.x * share, y - from.y - way.y * share};
        };
        const Mask inside = canvas.measure(
            [&](double x, double y)
            {
                const Point offset = near(x, y);
                return thickness / 2 - std::hypot(offset.x, offset.y);
            });
        // Round and lit from the upper left.
        const Mask light = canvas.measure(
            [&](double x, double y)
            {
                const Point offset = near(x, y);
                const double lean = (offset.x * across.x + offset.y * across.y) / (thickness / 2);
                // Swapping the two ends flips both `lean` and `across`, so their product and the
                // lighting stay the same whichever end is named first.
                const double facing = lean * (-across.x * 0.55 - across.y * 0.83);
                return std::clamp(0.5 - facing * 0.5, 0.0, 1.0);
            });
        // The ink reaches 0.7 beyond the beam and has to go first; the body then covers all but
        // that outline.
        canvas.paint(colours::ink, canvas.deeper(inside, -0.7));
        canvas.paint(colourise(light, tones.ramp()), canvas.deeper(inside, 0));
    }

    void drawWheel(Spot centre, double radius, double turn)
    {
        const auto onRim = [&](double angle, double share)
        {
            // The wheel stands upright along the forward direction: side stays fixed while the
            // angle moves forward and up. The projection turns this circle into the slanted oval
            // on the screen.
            return project({centre.forward + std::cos(angle) * radius * share, centre.side,
                            centre.up + std::sin(angle) * radius * share});
        };
        const auto rim = [&](double thickness)
        {
            return canvas.drawMask(
                [&](cairo_t* context)
                {
                    for (int i = 0; i < 28; ++i)
                    {
                        const Point point = onRim(i * fullTurn / 28, 1);
                        cairo_line_to(context, point.x, point.y);
                    }
                    cairo_close_path(context);
                    cairo_set_line_width(context, thickness);
                    cairo_stroke(context);
                });
        };
        // Each beam runs through the hub to the opposite side, so four of them at steps of 45
        // degrees make eight spokes. Their ends at 0.9 of the radius disappear under the rim,
        // which is painted later.
        for (int spoke = 0; spoke < 4; ++spoke)
        {
            const double angle = turn + spoke * fullTurn / 8;
            drawBeam(onRim(angle, 0.9), onRim(angle + fullTurn / 2, 0.9), unit * 0.08, iconTones("wood"));
        }
        const double thickness = unit * 0.15;
        // Three strokes on the same line, from wide to narrow: with unit 30 they are 5.9, 4.5 and
        // 1.8 wide. Each leaves only the edges of the one before visible.
        canvas.paint(colours::ink, rim(thickness + 1.4));
        canvas.paint(Colour(0x7A4A28), rim(thickness));
        canvas.paint(Colour(0xB07A48), rim(thickness * 0.4));
        const Point hub = project(centre);
        canvas.paint(colours::ink, shapes::circle(hub, unit * 0.14));
        canvas.paint(Colour(0xA0A4AC), shapes::circle(hub, unit * 0.08));
    }

    Canvas& canvas;
    Point origin;
    double unit;
    double direction;
    std::vector<Part> parts;
};

Canvas crew(const Order& order, const std::string& name, double height)
{
    Canvas figure =
        figures::recoloured(sources::wesnoth("units/" + name), iconTones(order.has("away") ? "blue" : "red"));
    return figures::enlarged(order.has("away") ? figure : figure.mirrored(), height, order.scale);
}

/// A strike begins at rest, is over after two thirds, and ends at rest again.
double swing(double progress)
{
    // Progress 0.15 gives 0.25, 0.3 gives the full 1, 0.6 gives 0.5, and from 0.9 on the result is
    // 0. Both branches meet at 1, so the movement does not jump.
    return progress < 0.3 ? std::pow(progress / 0.3, 2) : std::max(0.0, 1 - (progress - 0.3) / 0.6);
}

void buildCannon(Machine& machine, const Order& order)
{
    // Recoil is added to each forward value below, which moves the gun backwards as one piece, by
    // 0.35 at most. A part without it would come loose from the rest during the shot.
    const double recoil = swing(order.progress()) * -0.35;
    for (const double side : {-0.42, 0.42})
    {
        machine.wheel({recoil, side, 0.42}, 0.44, recoil);
        machine.beam({recoil - 1.1, side * 0.6, 0.12}, {recoil + 0.2, side * 0.75, 0.55}, 0.2, "wood");
    }
    machine.beam({recoil - 0.62, 0, 0.62}, {recoil + 0.35, 0, 0.78}, 0.42, "bronze");
    machine.beam({recoil + 0.3, 0, 0.77}, {recoil + 1.0, 0, 0.9}, 0.33, "bronze");
    machine.beam({recoil + 0.96, 0, 0.89}, {recoil + 1.1, 0, 0.92}, 0.42, "bronze");
}

void buildCatapult(Machine& machine, const Order& order)
{
    for (const double side : {-0.45, 0.45})
    {
        machine.wheel({-0.75, side, 0.24}, 0.25, 0);
        machine.wheel({0.75, side, 0.24}, 0.25, 0);
        machine.beam({-1.0, side, 0.34}, {1.0, side, 0.34}, 0.17, "wood");
        machine.beam({0.1, side, 0.36}, {0.42, side, 1.25}, 0.16, "wood");
        machine.beam({0.85, side, 0.36}, {0.42, side, 1.25}, 0.14, "wood");
    }
    machine.beam({0.42, -0.5, 1.25}, {0.42, 0.5, 1.25}, 0.17, "leather");
    machine.beam({-0.9, -0.45, 0.34}, {-0.9, 0.45, 0.34}, 0.14, "wood");
    // The arm lies back at 0.32 radians and is almost upright at 1.57 when the swing peaks. Its
    // tip travels from about 0.83 above the ground to 1.72.
    const double angle = 0.32 + swing(order.progress()) * 1.25;
    const Spot foot{0.1, 0, 0.42};
    const Spot tip{foot.forward - std::cos(angle) * 1.3, 0, foot.up + std::sin(angle) * 1.3};
    machine.beam(foot, tip, 0.14, "wood");
    // This beam is so short that it looks like a ball. The stone gives way to the empty leather at
    // progress 0.3, just when the arm stands highest.
    machine.beam(tip, {tip.forward - 0.05, 0, tip.up + 0.02}, 0.36,
                 order.progress() < 0.3 ? "stone" : "leather");
}

void buildTrebuchet(Machine& machine, const Order& order)
{
    for (const double side : {-0.4, 0.4})
    {
        machine.beam({-0.9, side, 0.08}, {0.9, side, 0.08}, 0.16, "wood");
        machine.beam({-0.6, side, 0.1}, {0, side, 1.5}, 0.15, "wood");
        machine.beam({0.6, side, 0.1}, {0, side, 1.5}, 0.15, "wood");
    }
    machine.beam({0, -0.45, 1.5}, {0, 0.45, 1.5}, 0.14, "iron");
    const double angle = -0.55 + swing(order.progress()) * 1.9;
    // Measures along the arm from its pivot at height 1.5; negative values lie on the short end.
    // As the angle goes from -0.55 to 1.35, the long end climbs from about 0.79 to 2.82 and the
    // short end sinks from 1.74 to 1.06.
    const auto onArm = [&](double way) {
        return Spot{-std::cos(angle) * way, 0, 1.5 + std::sin(angle) * way};
    };
    machine.beam(onArm(-0.45), onArm(1.35), 0.13, "wood");
    const Spot load = onArm(-0.45);
    // Both ends share the same forward value, so the weight hangs straight down however the arm is
    // tilted.
    machine.beam({load.forward, 0, load.up - 0.12}, {load.forward, 0, load.up - 0.34}, 0.46, "stone");
}

void buildCart(Machine& machine, const Order& order)
{
    // Eight spokes look alike after an eighth of a turn, so the wheels at progress 1 match those
    // at 0 and the movement can repeat without a jump.
    const double turn = order.progress() * fullTurn / 8;
    for (const double side : {-0.42, 0.42})
    {
        machine.wheel({-0.95, side, 0.3}, 0.31, turn);
        machine.wheel({0.05, side, 0.3}, 0.31, turn);
        machine.beam({-1.35, side, 0.5}, {0.4, side, 0.5}, 0.16, "wood");
        machine.beam({-1.35, side, 0.72}, {0.4, side, 0.72}, 0.12, "wood");
    }
    for (const double forward : {-1.1, -0.7, -0.3, 0.1})
    {
        machine.beam({forward, 0.05, 0.78}, {forward + 0.02, -0.05, 0.82}, 0.56,
                     forward < -0.8   ? "cream"
                     : forward < -0.2 ? "wheat"
                                      : "leather");
    }
    machine.beam({0.4, 0, 0.45}, {1.0, 0, 0.45}, 0.09, "wood");
}

/// machine cannon|catapult|trebuchet|cart [away mirrored px=… py=… size=…]: strikes to the lower left, or
/// away to the upper right. Its foot stands at (px, py).
Canvas paintMachine(const Order& order)
{
    Canvas canvas = order.canvas();
    const std::string kind = order.word(0);
    const double size = order.number("size", 30);
    const Point foot{order.number("px", order.width / 2), order.number("py", order.height * 0.82)};
    // The shadow goes straight onto the canvas before any part is drawn, so the whole machine
    // stands on top of it.
    const Mask shade = canvas.measure(shapes::ellipse({foot.x + 3, foot.y + 1}, size * 1.25, size * 0.55));
    canvas.paint(colours::black, smoothStep(0, 7, shade) * 0.34);
    Machine machine(canvas, foot, size, order.has("away"));
    if (kind == "cannon")
    {
        buildCannon(machine, order);
        machine.picture(crew(order, "human-peasants/woodsman", 62), {-1.15, 0.55, 0});
    }
    else if (kind == "catapult")
    {
        buildCatapult(machine, order);
        machine.picture(crew(order, "human-peasants/ruffian", 62), {-1.1, 0.85, 0});
    }
    else if (kind == "trebuchet")
    {
        buildTrebuchet(machine, order);
    }
    else if (kind == "cart")
    {
        buildCart(machine, order);
        machine.picture(crew(order, "human-peasants/peasant", 52), {1.2, 0.1, 0});
    }
    else
    {
        throw std::runtime_error("nobody has built a '" + kind + "'");
    }
    machine.draw();
    // Smoke comes after draw because it has to cover the barrel. Frame 0 stays free of it.
    if (kind == "cannon" && order.frame > 0)
    {
        const double age = order.progress();
        // The place is fixed and does not follow the recoil: the smoke stays where the shot left
        // the barrel.
        const Point muzzle = machine.project({1.3, 0, 0.95});
        const double way = order.has("away") ? 1 : -1;
        // The flash fades four times as fast as the smoke and is gone at a quarter of the
        // progress.
        puff(canvas, muzzle, size * 0.3, Colour(0xFFE48A), std::max(0.0, 1 - age * 4));
        for (int i = 0; i < 4; ++i)
        {
            puff(canvas,
                 {muzzle.x + way * i * size * 0.16 * (0.5 + age), muzzle.y - way * i * size * 0.08 - age * 6},
                 size * (0.14 + 0.2 * age), Colour(0xD8D4CC), 0.7 * (1 - age));
        }
    }
    // Flipping the finished picture takes shadow, crew and smoke along, and gives the two
    // remaining diagonals.
    return order.has("mirrored") ? canvas.mirrored() : canvas;
}

const Recipe machine("machine", paintMachine);

} // namespace
} // namespace art
