// Water that moves over the painted water of the maps, in loops without a jump.

#include "art/paint/Material.h"
#include "art/paint/Particles.h"
#include "art/tool/Recipe.h"

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

using namespace particles;

constexpr Colour spray{0xE2F6FC};

/// A ring that spreads on water, seen at an angle.
void addRipple(Light& light, Point centre, double radius, double strength)
{
    // The number of dots grows with the ring so that it looks closed at each size: radius 1 gets
    // 13 and radius 6 gets 48, less than 0.9 apart.
    const int dots = static_cast<int>(radius * 7) + 6;
    for (int i = 0; i < dots; ++i)
    {
        const double angle = fullTurn * i / dots;
        light.add({centre.x + std::cos(angle) * radius, centre.y + std::sin(angle) * radius * 0.42}, 0.7,
                  spray, strength);
    }
}

/// jets: a fountain. Water springs from the bowl at (30, 20) and falls into the basin round (30, 44).
Canvas paintJets(const Order& order)
{
    constexpr int jets = 11;
    constexpr Procession drops{.members = 12, .kinds = 3};
    const Point bowl{order.width / 2, 18};
    const Point basin{order.width / 2, 44};
    Light light(order.canvas());
    for (int jet = 0; jet < jets; ++jet)
    {
        const double angle = fullTurn * (jet + 0.25) / jets;
        const Point end{basin.x + std::cos(angle) * 21, basin.y + std::sin(angle) * 7.5};
        const auto place = [&](double share)
        {
            // A straight line to the end, lifted by a parabola that is 0 at both ends and 17 half
            // way. With the end at y 44 the water climbs from 18 to about 11.5 at share 0.31, then
            // falls.
            return Point{bowl.x + (end.x - bowl.x) * share,
                         bowl.y + (end.y - bowl.y) * share - 68 * share * (1 - share)};
        };
        for (double share = 0; share < 1; share += 0.02)
        {
            light.add(place(share), 0.75 + 0.35 * share, spray, 0.2);
        }
        for (int drop = 0; drop < drops.members; ++drop)
        {
            const double age = drops.age(drop, order.progress());
            // The tail lies 0.05 of the path behind the head; the limit keeps a new drop's tail
            // from reaching back beyond the bowl.
            light.addStreak(place(age), place(std::max(0.0, age - 0.05)),
                            0.9 + 0.3 * chance(drops.kind(drop), jet), spray, 0.75);
        }
        // Each jet's ring has its own phase. A landed of 0.25 gives radius 2.25 and strength
        // 0.315. The strength runs out as the ring gets widest, so it can start again without a
        // visible break.
        const double landed = std::fmod(order.progress() + chance(jet, 1), 1);
        addRipple(light, end, 1 + 5 * landed, 0.42 * (1 - landed));
    }
    light.add({bowl.x, bowl.y + 0.5}, 3.4, spray, 0.8);
    return light.picture();
}

/// Streams of falling water that leave a tile below as they enter it above.
Mask fallingStreams(const Canvas& canvas, double progress, int seed)
{
    const int rows = canvas.pixels.rows;
    const Mask streams = noise({canvas.pixels.cols, rows}, 1.5 * canvas.scale, 20 * canvas.scale, seed, 2);
    Mask falling(streams.size());
    for (int y = 0; y < rows; ++y)
    {
        // Row y shows noise from further up, so the picture falls. With 100 rows and progress
        // 0.25, row 10 shows row 85: lround gives -15, and adding rows keeps the remainder from
        // being negative. This needs a progress from 0 to 1.
        const int row = static_cast<int>(std::lround(y - progress * rows) + rows) % rows;
        // Two copies, faded into each other, repeat without a seam.
        const double weight = std::abs(row * 2.0 / rows - 1);
        for (int x = 0; x < falling.cols; ++x)
        {
            // Near the first and last row the copy shifted by half a tile counts, which runs on
            // smoothly there; its own seam lies at the middle, where its weight is about 0.
            // Dividing by hypot keeps the contrast, as a plain mean of two unrelated noises would
            // look flatter.
            falling(y, x) = static_cast<float>(
                (streams(row, x) * (1 - weight) + streams((row + rows / 2) % rows, x) * weight) /
                std::hypot(weight, 1 - weight));
        }
    }
    return falling;
}

/// falls top|body|bottom: the edge over which water falls, its streams, or the mist at its foot.
Canvas paintFalls(const Order& order)
{
    Canvas canvas = order.canvas();
    if (order.has("bottom"))
    {
        constexpr Procession billows{.members = 12, .kinds = 6};
        std::vector<Billow> mist;
        for (int i = 0; i < billows.members; ++i)
        {
            const double age = billows.age(i, order.progress());
            const int kind = billows.kind(i);
            // The density is 0 at age 0 and at age 1, so a billow starts again at the foot unseen.
            // At age 0.5 its centre is at 0.555 of the height and its density is 0.4.
            mist.push_back({.centre = {order.width * (0.5 + (chance(kind, 2) - 0.5) * (0.5 + 0.35 * age)),
                                       order.height * (0.78 - 0.45 * age)},
                            .radius = order.height * (0.1 + 0.2 * std::sqrt(age)),
                            .density = 0.8 * std::min(1.0, age * 6) * (1 - age),
                            .kind = kind});
        }
        return cloud(canvas, mist, {Colour(0xFFFFFF), Colour(0xEAF6F8), Colour(0xB4D6E0)});
    }
    const Mask streams = fallingStreams(canvas, order.progress(), order.has("top") ? 8 : 5);
    const Mask shape = canvas.measure(
        [&](double x, double y)
        {
            const double side = std::sin(std::clamp(x / order.width, 0.0, 1.0) * fullTurn / 2);
            const double above = std::clamp(y / (order.height * 0.16), 0.0, 1.0);
            const double below = std::clamp((order.height - y) / (order.height * 0.3), 0.0, 1.0);
            // Full strength over about the middle half of the width, with soft sides, top and
            // foot. In a picture 100 high, y 8 and y 85 both get a factor of 0.5.
            return std::min(1.0, side * 1.5) * above * below;
        });
    canvas.paint(Colour(0xF6FDFF), smoothStep(0.1, 0.85, streams).mul(shape));
    return canvas;
}

/// splash: water that breaks on a stone, with drops over the foam.
Canvas paintSplash(const Order& order)
{
    constexpr Procession waves{.members = 12, .kinds = 6};
    constexpr int drops = 5;
    const Point middle{order.width / 2, order.height * 0.64};
    std::vector<Billow> foam;
    Light light(order.canvas());
    for (int wave = 0; wave < waves.members; ++wave)
    {
        const double age = waves.age(wave, order.progress());
        const int kind = waves.kind(wave);
        // The place depends on the kind and not on the age, so a wave stays where it broke.
        const Point place{middle.x + (chance(kind, 1) - 0.5) * order.width * 0.55,
                          middle.y + (chance(kind, 2) - 0.5) * order.height * 0.24};
        foam.push_back({.centre = {place.x, place.y - 4 * age},
                        .radius = 2 + 5 * std::sqrt(age),
                        .density = 0.6 * std::min(1.0, age * 5) * std::pow(1 - age, 1.3),
                        .kind = kind});
        for (int drop = 0; drop < drops; ++drop)
        {
            const double side = chance(drop, kind + 3) * 2 - 1;
            // Up and down within one life: for a chance from 0 to 1 a drop is 6 to 15 points up at
            // age 0.5, and level with its place at age 0 and 1.
            const double height = 60 * age * (1 - age) * (0.4 + 0.6 * chance(drop, kind));
            light.add({place.x + side * 12 * age, place.y - height}, 0.9, spray, 1.3 * (1 - age));
        }
    }
    Canvas canvas = cloud(order.canvas(), foam, {Colour(0xFFFFFF), Colour(0xE6F4F8), Colour(0xAACEDC)});
    canvas.draw(light.picture(), 0, 0);
    return canvas;
}

/// surf: a strip of foam that rolls up towards the upper edge, tears and runs back. Its crest rises to the
/// right as the beaches do.
Canvas paintSurf(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    const Mask torn = material.bumps(5, 3, 3);
    const Mask line = material.bumps(24, 5, 2);
    const auto wave = [&](double time)
    {
        constexpr double beach = 20; // In the middle of the strip.
        // Fast at first, then slower: at time 0.25 rolled is 0.64 and the front is at 25.4, on its
        // way from 35 to 20. From time 0.62 on, the last term draws it back by up to 1.5.
        const double rolled = 1 - std::pow(1 - std::min(1.0, time * 1.6), 2);
        const double front = beach + 15 * (1 - rolled) + 4 * std::max(0.0, time - 0.62);
        // Nothing at time 0 and 1, full from 0.25 to about 0.47.
        const double strength = std::min(1.0, time * 4) * std::pow(std::min(1.0, (1 - time) * 1.9), 1.3);
        return canvas.measure(
            [&, front, strength](double x, double y)
            {
                const int row = std::min(static_cast<int>(y * order.scale), torn.rows - 1);
                const int column = std::min(static_cast<int>(x * order.scale), torn.cols - 1);
                const double slant = 0.18 * (x - order.width / 2);
                // Positive below the crest, negative ahead of it. The slant lifts the crest by 9
                // points at 50 to the right of the middle.
                const double behind = y + slant - front - line(row, column) * 1.6;
                const double crest = std::exp(-std::pow(behind / (behind < 0 ? 0.8 : 2.2), 2));
                // The further behind the crest, the higher torn must be for foam to stay; where
                // torn is 0, the foam ends 3.5 points behind.
                const double lace =
                    behind > 0 ? std::clamp(torn(row, column) * 1.6 + 0.5 - behind / 7, 0.0, 1.0) * 0.7 : 0;
                const double end = std::clamp(std::min(x, order.width - x) / (order.width * 0.22), 0.0, 1.0);
                return std::max(crest, lace) * end * strength;
            });
    };
    // The next wave comes while the last one runs back.
    const double time = order.progress();
    // The second wave is half a loop away and weaker. Each wave has strength 0 at the moment its
    // time wraps, so the loop does not jump.
    canvas.paint(Colour(0xF8FEFF), cv::max(wave(time), wave(std::fmod(time + 0.5, 1)) * 0.8));
    return canvas;
}

const Recipe jets("jets", paintJets);
const Recipe falls("falls", paintFalls);
const Recipe splash("splash", paintSplash);
const Recipe surf("surf", paintSurf);

} // namespace
} // namespace art
