// Fire, smoke and dust, always as loops without a jump, and the firework.

#include "art/paint/Particles.h"
#include "art/paint/Parts.h"
#include "art/recipes/models/Flames.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
namespace
{

using namespace particles;

/// An iron basket on three legs.
void paintBasket(Canvas& canvas, double rim)
{
    const double middle = canvas.width() / 2;
    const double half = canvas.width() * 0.25;
    const double foot = canvas.height() - 1;
    // The middle leg comes last because it stands nearest: it is painted over the other two and
    // its foot reaches 1.5 further down.
    for (const double lean : {-0.8, 0.8, 0.0})
    {
        const auto leg = [&](double width)
        {
            return canvas.drawMask(
                [&](cairo_t* context)
                {
                    cairo_move_to(context, middle + lean * half * 0.5, rim + 4);
                    cairo_line_to(context, middle + lean * half, lean == 0 ? foot : foot - 1.5);
                    cairo_set_line_width(context, width);
                    cairo_stroke(context);
                });
        };
        // Each leg is stroked twice on the same line, so the 2.4 wide ink leaves an edge of 0.75
        // on both sides of the 0.9 wide iron.
        canvas.paint(colours::ink, leg(2.4));
        canvas.paint(Colour(0x5C5650), leg(0.9));
    }
    const Mask basket = canvas.measure(shapes::convex({{middle - half, rim - 1},
                                                       {middle + half, rim - 1},
                                                       {middle + half * 0.62, rim + 7},
                                                       {middle - half * 0.62, rim + 7}}));
    canvas.paint(colours::ink, canvas.deeper(basket, -0.7));
    canvas.paint(Material(canvas).slanting(
                     {{0.3F, Colour(0xA0988C)}, {0.6F, Colour(0x5A534C)}, {0.8F, Colour(0x2E2926)}}),
                 canvas.deeper(basket, 0.2));
    canvas.paint(Colour(0xFF8A20), shapes::rounded({middle - half * 0.55, rim + 2.2, half * 1.1, 1.6}, 0.8));
}

/// A shallow iron bowl.
void paintBowl(Canvas& canvas, double rim)
{
    const Mask bowl = canvas.measure(shapes::ellipse({canvas.width() / 2, rim}, canvas.width() * 0.24, 3));
    canvas.paint(colours::ink, canvas.deeper(bowl, -0.7));
    canvas.paint(Material(canvas).vertical({{0.6F, Colour(0x8C8478)}, {0.75F, Colour(0x37322E)}}),
                 canvas.deeper(bowl, 0.2));
}

/// fire [basket|bowl]: flames, open or in something that holds them.
Canvas paintFire(const Order& order)
{
    Canvas canvas = order.canvas();
    // Height of the line on which the fire stands. A holder lifts it: in a picture 100 high it is
    // 98 for an open fire, 66 for a basket and 93 for a bowl. If both words are given, the basket
    // wins.
    double bottom = order.height - 2;
    if (order.has("basket"))
    {
        bottom = order.height * 0.66;
        paintBasket(canvas, bottom);
    }
    else if (order.has("bowl"))
    {
        bottom = order.height * 0.93;
        paintBowl(canvas, bottom);
    }
    const Canvas flames = paintedFlames(order.frame, bottom * 1.06, order.scale);
    // The flames are drawn after their holder and reach 3 below its rim, so they seem to burn
    // inside it.
    canvas.draw(flames, (order.width - flames.width()) / 2, bottom - flames.height() + 3);
    return canvas;
}

/// smoke [x=… y=…]: billows rise from a chimney at (x, y), drift away and thin out;
/// sparks fly up among them.
Canvas paintSmoke(const Order& order)
{
    constexpr Procession billows{.members = 12, .kinds = 3};
    const Point chimney{order.number("x", order.width / 2), order.number("y", order.height - 4)};
    Canvas canvas = order.canvas();
    std::vector<Billow> plume;
    for (int i = 0; i < billows.members; ++i)
    {
        const double age = billows.age(i, order.progress());
        // The power of 1.5 lets a billow rise almost straight at first and then bend away. With
        // 100 to the right edge it has drifted 7.75 at age 0.25 and 62 at age 1.
        const double drift = (order.width - chimney.x) * 0.62 * std::pow(age, 1.5);
        const double sway = std::sin(age * 9) * 3.5 * age;
        // Density grows from 0 during the first twelfth of a billow's life and is 0 again at age
        // 1, so the leap back to the chimney is not seen. Ages must stay within 0 and 1, since a
        // negative base would make the power NaN.
        plume.push_back({.centre = {chimney.x + drift + sway, chimney.y - age * (chimney.y - 13)},
                         .radius = 3.6 + 10 * std::pow(age, 0.8),
                         .density = 0.8 * std::min(1.0, age * 12) * std::pow(1 - age, 1.1),
                         .kind = billows.kind(i)});
    }
    std::ranges::sort(plume, {}, [](const Billow& billow) { return billow.centre.y; });
    canvas.draw(cloud(canvas, plume, {Colour(0xF6F2EA), Colour(0xBDB8B2), Colour(0x6E6A6C)}), 0, 0);
    constexpr Procession sparks{.members = 8, .kinds = 8};
    Light light(canvas);
    for (int i = 0; i < sparks.members; ++i)
    {
        const double age = sparks.age(i, order.progress());
        // Taking 0.4 and not 0.5 away makes the sparks lean to the right like the smoke: at age 1
        // chance values of 0 and 1 give -8.8 and 13.2, before the sway.
        const double side = (chance(i, 2) - 0.4) * 22 * age + std::sin(age * 9 + i) * 1.5;
        light.add({chimney.x + side, chimney.y - 2 - 34 * age * (0.6 + 0.4 * chance(i, 3))}, 0.9,
                  Colour(0xFFB040), 3 * (1 - age));
    }
    canvas.draw(light.picture(), 0, 0);
    return canvas;
}

/// dust x=… y=… [seed=…]: dry earth that is stirred up at (x, y), swells and settles.
Canvas paintDust(const Order& order)
{
    constexpr Procession billows{.members = 14, .kinds = 7};
    const int seed = static_cast<int>(order.number("seed", 0));
    const Point source{order.number("x", 0), order.number("y", 0)};
    std::vector<Billow> clouds;
    for (int i = 0; i < billows.members; ++i)
    {
        const double age = billows.age(i, order.progress());
        const int kind = billows.kind(i);
        // Chance depends on the kind and not on the index, so billows of one kind follow the same
        // path and differ only in age. The band of dust widens from 26 to 52 while it moves 8 to
        // the right.
        const double side = (chance(kind, seed) - 0.5) * (26 + 26 * age) + 8 * age;
        clouds.push_back(
            {.centre = {source.x + side, source.y - 4 - (10 + 26 * chance(kind, seed + 1)) * age},
             .radius = 3 + 8.5 * std::sqrt(age),
             .density = 0.62 * std::min(1.0, age * 7) * std::pow(1 - age, 1.3),
             .kind = kind});
    }
    return cloud(order.canvas(), clouds, {Colour(0xFBEED0), Colour(0xD6BE92), Colour(0x94784E)});
}

/// One rocket of the firework. Times are seconds.
struct Shell
{
    // Must be earlier than the burst, because the flight is measured as a share of the time
    // between the two.
    double launch;
    double burst;
    Point top;
    // How far sparks fly from the top; air drag lets them come close to it but not quite reach it.
    double reach;
    int sparks;
    // Colour of every third spark and, mixed with white, of the flash; the other sparks take the
    // outer one.
    Colour inner;
    Colour outer;
};

// Paints a shell between launch and burst. Head, streak and lost sparks all come from one path
// function, asked for the present share of the flight or for earlier ones, so no state is kept
// from frame to frame.
void paintRocket(Light& light, const Shell& shell, double ground, double time)
{
    constexpr double start = 60;
    const double flight = (time - shell.launch) / (shell.burst - shell.launch);
    const auto place = [&](double share)
    {
        // A quarter of a sine wave: fast at the start, slow at the top, with 71% of the height
        // reached at half time. The clamp keeps shares before the launch on the ground, which the
        // tail asks for early in the flight.
        const double rise = std::sin(std::clamp(share, 0.0, 1.0) * fullTurn / 4);
        // The wobble fades as the rocket rises, so it ends exactly at the top, where the burst
        // begins.
        return Point{start + (shell.top.x - start) * rise + std::sin(share * 14) * 0.6 * (1 - rise),
                     ground - (ground - shell.top.y) * rise};
    };
    const Point head = place(flight);
    light.add(head, 2.2, Colour(0xFFE8B0), 2.2);
    light.add(head, 7, Colour(0xFF9A40), 0.35);
    light.addStreak(head, place(flight - 0.22), 1.5, Colour(0xFFB04A), 2);
    for (int i = 0; i < 16; ++i)
    {
        // One spark in each sixteenth of the last half flight, shifted by chance within its slot:
        // i = 4 with a chance of 0.5 gives 0.14.
        const double behind = (i + chance(i, 5)) / 16 * 0.5;
        const Point lost = place(flight - behind);
        // Sparks sink with the square of their age, 10 at the oldest. Those whose moment lies
        // before the launch get no brightness, or they would pile up as a glow on the ground.
        light.add({lost.x + (chance(i, 6) - 0.5) * behind * 14, lost.y + behind * behind * 40}, 0.8,
                  Colour(0xFFA040), flight > behind ? 1.6 * (0.5 - behind) : 0);
    }
}

// Paints a shell after its burst, again from the time alone. Ages are shares of the lifetime and
// may exceed 1; by then the flash and all sparks are gone and nothing is added.
void paintBurst(Light& light, const Shell& shell, double time)
{
    constexpr double lifetime = 1.35;
    const double age = (time - shell.burst) / lifetime;
    const double flash = std::max(0.0, 1 - age * 5);
    light.add(shell.top, shell.reach * 0.55, mix(shell.inner, colours::white, 0.5F), 1.1 * flash);
    for (int i = 0; i < shell.sparks; ++i)
    {
        // Evenly over a ball, seen from the side.
        const double depth = 1 - 2 * (i + 0.5) / shell.sparks;
        // A fixed turn of about 137.5 degrees from one spark to the next keeps neighbours in depth
        // from lining up in rays.
        const double angle = i * 2.39996;
        // Sparks that fly towards or away from the viewer hardly move sideways: the first of 84
        // has a depth of 0.988 and so at most 0.154 of the full speed.
        const double speed = std::sqrt(1 - depth * depth) * (0.9 + 0.1 * chance(i, 7));
        const double vertical = std::sin(angle) * speed;
        const double horizontal = std::cos(angle) * speed;
        const auto place = [&](double when)
        {
            // Drag: 57% of the reach is covered by age 0.2, after which the fall, growing with the
            // square of the age, takes over.
            const double way = shell.reach * (1 - std::exp(-4.2 * when));
            return Point{shell.top.x + horizontal * way, shell.top.y + vertical * way + 34 * when * when};
        };
        const double life = 0.72 + 0.28 * chance(i, 8);
        const double left = 1 - age / life;
        // Also protects the fractional powers below from a negative base.
        if (left <= 0)
        {
            continue;
        }
        // In the last 45% of its life a spark flickers, with a new chance value 20 times a second.
        const double twinkle = left < 0.45 ? 0.35 + 1.1 * chance(i, static_cast<int>(time * 20)) : 1;
        const Colour colour = i % 3 == 0 ? shell.inner : shell.outer;
        const Point head = place(age);
        // The tail must not begin before the burst, as a negative age would put it on the far side
        // of the centre.
        light.addStreak(head, place(std::max(0.0, age - 0.2)), 1.25, colour, 2.6 * std::pow(left, 0.6));
        light.add(head, 1.35, mix(colour, colours::white, 0.25F), 2.6 * twinkle * std::pow(left, 0.5));
        light.add(head, 4, colour, 0.22 * left);
    }
}

/// firework seconds=…: three rockets rise from the lower edge, burst in their colours and rain down.
Canvas paintFirework(const Order& order)
{
    const std::array shells{
        Shell{0, 0.5, {58, 232}, 50, 84, Colour(0xFFE27A), Colour(0xFF8A14)},
        Shell{0.2, 0.75, {36, 176}, 34, 60, Colour(0xFFB0D8), Colour(0xFF2E3E)},
        Shell{0.35, 1, {82, 150}, 36, 64, Colour(0xA8E6FF), Colour(0x2C86FF)},
    };
    // The middle of the frame: with 24 frames in 2.4 seconds the first shows 0.05. The last shell
    // is dark at 2.35, so a much shorter loop would cut it off.
    const double time = (order.frame + 0.5) * order.number("seconds", 2.4) / order.frames;
    Light light(order.canvas());
    for (const Shell& shell : shells)
    {
        // The later stage is tested first, because a shell that has burst is past its launch too.
        // At 0.6 seconds the first shell bursts while the other two still rise.
        if (time > shell.burst)
        {
            paintBurst(light, shell, time);
        }
        else if (time > shell.launch)
        {
            paintRocket(light, shell, order.height, time);
        }
    }
    return light.picture();
}

// No code here calls the paint functions directly; these objects hand over each one together with
// its name when they are constructed.
const Recipe fire("fire", paintFire);
const Recipe smoke("smoke", paintSmoke);
const Recipe dust("dust", paintDust);
const Recipe firework("firework", paintFirework);

} // namespace
} // namespace art
