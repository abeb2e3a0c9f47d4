/*
 * Paints a tree or bush by laying many small oval dabs of colour on a fresh canvas. grown looks
 * the kind up in a table, sizes the canvas, and passes one random generator through the stem and
 * then the crown or boughs. Later dabs cover earlier ones, so the order of painting decides what
 * is in front. Because the generator is shared, one random draw more or less changes everything
 * painted after it for the same seed.
 */
#include "art/recipes/land/Trees.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <vector>

namespace art::trees
{
namespace
{

// Measures are shares of the tree's height, so one entry serves every size: an oak 50 high has a
// crown 48 wide that begins 10 above the ground.
struct Kind
{
    std::string_view name;
    /// From the shade inside to the leaves in the sun.
    Ramp leaves;
    /// Crown: width for a height of 1, and where it begins above the ground.
    double width;
    double stem;
    // Number of round clumps in a crown; for a conifer, the number of tiers, to which taller trees
    // add more.
    int clumps;
    bool isConifer = false;
};

const std::vector<Kind>& kinds()
{
    // Built once and returned by reference. grown compares iterators from separate calls, which is
    // valid only because they belong to this same vector.
    static const std::vector<Kind> all{
        {"oak",
         {{0, Colour(0x10250C)}, {0.4F, Colour(0x2C5A1A)}, {0.75F, Colour(0x578C28)}, {1, Colour(0xA0C44A)}},
         0.96,
         0.2,
         15},
        {"beech",
         {{0, Colour(0x152A0C)}, {0.4F, Colour(0x39661A)}, {0.75F, Colour(0x6E9C2C)}, {1, Colour(0xBCD25A)}},
         0.84,
         0.2,
         13},
        {"alder",
         {{0, Colour(0x0C2410)}, {0.4F, Colour(0x265420)}, {0.75F, Colour(0x488434)}, {1, Colour(0x92BE58)}},
         0.76,
         0.2,
         12},
        {"aspen",
         {{0, Colour(0x1E2E0C)}, {0.4F, Colour(0x4E741C)}, {0.75F, Colour(0x8EAE38)}, {1, Colour(0xD6DE70)}},
         0.62,
         0.24,
         11},
        {"maple",
         {{0, Colour(0x2C240A)}, {0.4F, Colour(0x6E5E18)}, {0.75F, Colour(0xB08C2C)}, {1, Colour(0xE6CA60)}},
         0.9,
         0.2,
         13},
        {"bush",
         {{0, Colour(0x10280C)}, {0.4F, Colour(0x2E5E1C)}, {0.75F, Colour(0x5C922C)}, {1, Colour(0xA6C84E)}},
         1.5,
         0,
         7},
        {"spruce",
         {{0, Colour(0x061812)}, {0.4F, Colour(0x12382A)}, {0.75F, Colour(0x2A6244)}, {1, Colour(0x6C9E66)}},
         0.5,
         0.08,
         9,
         true},
        {"larch",
         {{0, Colour(0x0E2010)}, {0.4F, Colour(0x264A1E)}, {0.75F, Colour(0x4C7A30)}, {1, Colour(0x94B456)}},
         0.46,
         0.1,
         8,
         true},
    };
    return all;
}

/// One touch of the brush: an oval, turned by an angle.
struct Dab
{
    Point place;
    double length;
    double width;
    double angle;
    Colour colour;
};

// Blends by coverage: the colour is stored already multiplied by its share, and the fourth channel
// gathers opacity the same way. The loop bounds clip dabs that reach beyond the canvas, so callers
// need not keep them inside.
void put(Canvas& canvas, const Dab& dab)
{
    const double scale = canvas.scale;
    const double reach = std::max(dab.length, dab.width) * scale + 1;
    const double x0 = dab.place.x * scale;
    const double y0 = dab.place.y * scale;
    const double cosine = std::cos(dab.angle);
    const double sine = std::sin(dab.angle);
    const int top = std::max(0, static_cast<int>(y0 - reach));
    const int left = std::max(0, static_cast<int>(x0 - reach));
    for (int y = top; y < std::min<double>(canvas.pixels.rows, y0 + reach); ++y)
    {
        for (int x = left; x < std::min<double>(canvas.pixels.cols, x0 + reach); ++x)
        {
            const double dx = x + 0.5 - x0;
            const double dy = y + 0.5 - y0;
            const double along = (dx * cosine + dy * sine) / (dab.length * scale);
            const double across = (dy * cosine - dx * sine) / (dab.width * scale);
            // Roughly the distance to the rim in pixels, positive inside. On the rim the share is
            // 0.5, and it runs from 0 to 1 over about one pixel, which smooths the edge at any
            // scale.
            const double distance = (1 - std::hypot(along, across)) * std::min(dab.length, dab.width) * scale;
            const auto share = static_cast<float>(std::clamp(distance + 0.5, 0.0, 1.0));
            cv::Vec4f& pixel = canvas.pixels(y, x);
            pixel = pixel * (1 - share) + cv::Vec4f(dab.colour.red * share, dab.colour.green * share,
                                                    dab.colour.blue * share, share);
        }
    }
}

// Builds the trunk from rows of six upright dabs, close enough to overlap. It rises a fifth of the
// height into the crown, which is painted over it later.
void drawStem(Canvas& canvas, double height, double stem, cv::RNG& random)
{
    const double middle = canvas.width() / 2;
    const double half = height * 0.036;
    const Ramp bark{{0, Colour(0x9A7448)}, {0.5F, Colour(0x5E4026)}, {1, Colour(0x2A1A0E)}};
    const double top = canvas.height() - height * (stem + 0.2);
    for (double y = top; y < canvas.height() - half * 0.5; y += 0.4)
    {
        // The foot spreads into roots.
        const double near = std::max(0.0, 1 - (canvas.height() - y) / (height * 0.08));
        const double wide = half * (1 + near * near * 0.9);
        for (double across = -1; across <= 1; across += 0.34)
        {
            // Bark runs from pale at 0 to dark at 1, so the sum grows to the right and leaves the
            // left side lit.
            const double light = 0.5 + 0.42 * across + random.uniform(-0.14, 0.14);
            put(canvas, {{middle + across * wide, y},
                         0.9,
                         half * 0.3,
                         fullTurn / 4,
                         bark.at(static_cast<float>(std::clamp(light, 0.0, 1.0)))});
        }
    }
}

/// A round part of a crown.
struct Clump
{
    Point centre;
    double radius;
};

/// Those behind first.
std::vector<Clump> clumpsOf(const Kind& kind, Point middle, double halfWidth, double tall, cv::RNG& random)
{
    std::vector<Clump> clumps;
    // The square root in the share keeps clumps from crowding at the middle: of 15, the first lies
    // 0.18 of the way out and the last 0.98.
    for (int i = 0; i < kind.clumps; ++i)
    {
        // Spread evenly over the crown by the golden angle.
        const double share = std::sqrt((i + 0.5) / kind.clumps);
        const double angle = i * 2.399963 + random.uniform(-0.4, 0.4);
        const double radius = halfWidth * random.uniform(0.3, 0.42);
        clumps.push_back({{middle.x + std::cos(angle) * share * (halfWidth - radius),
                           middle.y + std::sin(angle) * share * (tall / 2 - radius * 0.9)},
                          radius});
    }
    std::ranges::sort(clumps, {}, [](const Clump& clump) { return clump.centre.y; });
    return clumps;
}

/// Lit on its upper left; `inCrown` is how much light reaches it past the others.
void drawClump(Canvas& canvas, const Clump& clump, const Ramp& colours, double leaf, double inCrown,
               cv::RNG& random)
{
    std::vector<Dab> leaves;
    // The count follows the clump's area divided by a leaf's, so the cover stays equally dense:
    // radius 8 with leaves of 1 gives 166.
    const int count = static_cast<int>(clump.radius * clump.radius / (leaf * leaf) * 2.6);
    for (int i = 0; i < count; ++i)
    {
        const double angle = random.uniform(0.0, fullTurn);
        const double out = std::sqrt(random.uniform(0.0, 1.0));
        const Point normal{std::cos(angle) * out, std::sin(angle) * out};
        const double facing = std::sqrt(1 - out * out);
        // The disc is treated as a half ball facing the viewer. The weights form a direction of
        // about unit length towards the light; as y grows downwards, the negative signs mean left
        // and up.
        const double sun = -0.52 * normal.x - 0.66 * normal.y + 0.54 * facing;
        const double light = 0.1 + 0.5 * std::max(0.0, sun) + 0.34 * inCrown + random.uniform(-0.13, 0.13);
        // The braces make the random numbers be drawn from left to right, so a seed gives the same
        // leaves; ordinary function arguments have no such fixed order.
        leaves.push_back({{clump.centre.x + normal.x * clump.radius * random.uniform(0.92, 1.12),
                           clump.centre.y + normal.y * clump.radius * random.uniform(0.84, 1.0)},
                          leaf * random.uniform(0.8, 1.35),
                          leaf * random.uniform(0.5, 0.8),
                          random.uniform(-0.9, 0.9),
                          colours.at(static_cast<float>(std::clamp(light, 0.0, 1.0)))});
    }
    // Leaves in the sun lie over those in the shade.
    std::ranges::stable_sort(leaves, {},
                             [](const Dab& dab) { return dab.colour.green + dab.colour.red * 0.4F; });
    for (const Dab& dab : leaves)
    {
        put(canvas, dab);
    }
}

/// Round clumps of leaves.
void drawCrown(Canvas& canvas, const Kind& kind, double height, cv::RNG& random)
{
    const double bottom = canvas.height() - height * kind.stem;
    const double tall = height * (1 - kind.stem);
    const double halfWidth = height * kind.width / 2;
    const Point middle{canvas.width() / 2, bottom - tall / 2};
    const double leaf = std::clamp(height * 0.022, 0.55, 1.3);
    for (const Clump& clump : clumpsOf(kind, middle, halfWidth, tall, random))
    {
        // A clump in the middle gets 0.5, those to the left and higher up get more. In an oak 50
        // high, 12 to the left and 10 above the middle add 0.17 and 0.25, making 0.92.
        const double inCrown = std::clamp(0.5 + 0.34 * (middle.x - clump.centre.x) / halfWidth +
                                              0.5 * (middle.y - clump.centre.y) / (tall / 2),
                                          0.0, 1.0);
        drawClump(canvas, clump, kind.leaves, leaf, inCrown, random);
    }
}

/// Tiers of hanging boughs, the lowest first.
void drawBoughs(Canvas& canvas, const Kind& kind, double height, cv::RNG& random)
{
    const double middle = canvas.width() / 2;
    const double tall = height * (1 - kind.stem);
    const double needle = std::clamp(height * 0.03, 0.7, 1.8);
    const int tiers = kind.clumps + static_cast<int>(height / 14);
    for (int tier = 0; tier < tiers; ++tier)
    {
        const double share = static_cast<double>(tier) / tiers;
        const double reach = height * kind.width / 2 * std::pow(1 - share, 0.8) * random.uniform(0.88, 1.08);
        // A tier is half as tall again as the distance between tiers, so it overlaps the one drawn
        // before it.
        const double drop = tall / tiers * 1.5;
        const double top = canvas.height() - height * kind.stem - tall * share - drop;
        // The added 12 keep the narrow tiers near the tip from being left almost bare.
        const int count = static_cast<int>(reach * drop / (needle * needle) * 2.4) + 12;
        for (int i = 0; i < count; ++i)
        {
            // From the shaded underside up to the tips in the sun.
            const double row = 1 - static_cast<double>(i) / count;
            const double across = random.uniform(-1.0, 1.0) * (0.25 + 0.75 * row);
            const double hang = row * drop + std::abs(across) * drop * 0.34;
            const double light =
                0.3 + 0.34 * (1 - row) - 0.34 * across + 0.14 * share + random.uniform(-0.15, 0.15);
            put(canvas, {{middle + across * reach, top + hang},
                         needle * random.uniform(0.9, 1.4),
                         needle * 0.42,
                         fullTurn / 4 - across * 0.9,
                         kind.leaves.at(static_cast<float>(std::clamp(light, 0.0, 1.0)))});
        }
    }
}

} // namespace

Canvas grown(std::string_view kindName, double height, double scale, int seed)
{
    const auto kind = std::ranges::find(kinds(), kindName, &Kind::name);
    if (kind == kinds().end())
    {
        throw std::runtime_error("there is no tree named '" + std::string(kindName) + "'");
    }
    // Spreads neighbouring seeds apart: 0 starts the generator at 17, 1 at 7936.
    cv::RNG random(static_cast<std::uint64_t>(seed) * 7919 + 17);
    // The crown gets a tenth of its width to spare on either side, plus one point, for leaves that
    // stick out. An oak 50 high has a canvas of 59.6 by 52.
    Canvas canvas(height * kind->width * 1.2 + 2, height + 2, scale);
    // A bush has no stem and skips this. The trunk must come first, since the leaves are painted
    // over it.
    if (kind->stem > 0)
    {
        drawStem(canvas, height, kind->stem, random);
    }
    kind->isConifer ? drawBoughs(canvas, *kind, height, random) : drawCrown(canvas, *kind, height, random);
    return canvas;
}

} // namespace art::trees
