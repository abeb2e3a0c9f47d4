// Woods and mountains of the world map. They are larger than a cell: they stand on the crossings where four
// cells meet, and whatever reaches across a border is the same on both sides.

#include "art/paint/Terrain.h"
#include "art/recipes/world/CellGround.h"
#include "art/recipes/world/Landscape.h"
#include "art/recipes/world/Massif.h"
#include "art/tool/Recipe.h"

#include <opencv2/core.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <memory>
#include <mutex>
#include <tuple>

namespace art
{
namespace
{

/// What the crossings of a cell bear, from "0000", meadow everywhere: above left, above right, below left,
/// below right.
class Crossings
{
public:
    explicit Crossings(std::string digits) : kinds(std::move(digits)) {}

    int at(int column, int row) const { return kinds.at(static_cast<std::size_t>(column + 2 * row)) - '0'; }

    /// How much of a place belongs to a kind, from 0 to 1. On a border only its own two crossings count.
    double share(int kind, Point place) const
    {
        const double right = smooth(place.x / cellWidth);
        const double down = smooth(place.y / cellHeight);
        const auto share = [&](int column, int row)
        { return at(column, row) == kind ? (column ? right : 1 - right) * (row ? down : 1 - down) : 0; };
        return share(0, 0) + share(1, 0) + share(0, 1) + share(1, 1);
    }

    /// Another number for every cell.
    int seed() const { return std::stoi(kinds); }

private:
    static double smooth(double way)
    {
        const double inside = std::clamp(way, 0.0, 1.0);
        return inside * inside * (3 - 2 * inside);
    }

    std::string kinds;
};

/// Where woods swell and draw back, from about -1 to 1. Opposite borders are alike, and every cell has its
/// own bays inside.
class Bays
{
public:
    explicit Bays(int seed) : common(wavesOf(5)), own(wavesOf(seed)) {}

    double at(Point place) const
    {
        constexpr double border = 16;
        const double toBorder = std::min({place.x, cellWidth - place.x, place.y, cellHeight - place.y});
        const double inside = std::clamp(toBorder / border, 0.0, 1.0);
        return 0.05 * sum(common, place) * (1 - inside) + 0.16 * sum(own, place) * inside;
    }

private:
    struct Wave
    {
        int right;
        int down;
        double start;
    };
    using Waves = std::array<Wave, 7>;

    static Waves wavesOf(int seed)
    {
        cv::RNG random(static_cast<std::uint64_t>(seed) * 7919 + 3);
        Waves waves{};
        for (Wave& wave : waves)
        {
            wave = {random.uniform(-3, 4), random.uniform(1, 3), random.uniform(0.0, fullTurn)};
        }
        return waves;
    }

    static double sum(const Waves& waves, Point place)
    {
        double height = 0;
        for (const Wave& wave : waves)
        {
            const double turns = wave.right * place.x / cellWidth + wave.down * place.y / cellHeight;
            height += std::sin(fullTurn * turns + wave.start);
        }
        return height;
    }

    Waves common;
    Waves own;
};

/// A place where a tree can stand, and what decides about it.
struct Seedling
{
    Point foot;
    int shape;
    double size;
    double luck; ///< From -1 to 1.
    double taste;
};

/// Fills an area with seedlings, none too close to another. When it is a whole cell, they also keep away from
/// those of the next.
void sow(std::vector<Seedling>& seedlings, int seed, Box area)
{
    constexpr int attempts = 2500;
    constexpr double spacing = 7.6;
    const bool isWholeCell = area.width >= cellWidth;
    cv::RNG random(static_cast<std::uint64_t>(seed));
    for (int i = 0; i < attempts; ++i)
    {
        const Seedling next{
            {area.x + random.uniform(0.0, area.width), area.y + random.uniform(0.0, area.height)},
            random.uniform(0, 12),
            0.1 * random.uniform(8, 14),
            random.uniform(-1.0, 1.0),
            random.uniform(-1.0, 1.0)};
        const auto isClose = [&](const Seedling& other)
        {
            double x = std::abs(other.foot.x - next.foot.x);
            double y = std::abs(other.foot.y - next.foot.y);
            x = isWholeCell ? std::min(x, cellWidth - x) : x;
            y = isWholeCell ? std::min(y, cellHeight - y) : y;
            return std::hypot(x, y * 1.5) < spacing;
        };
        if (std::ranges::none_of(seedlings, isClose))
        {
            seedlings.push_back(next);
        }
    }
}

using Picture = std::shared_ptr<const Canvas>;

/// Paints a picture once and keeps it for all cells.
template<class Key>
class Album
{
public:
    template<class Paint>
    Picture get(const Key& key, Paint paint)
    {
        const std::scoped_lock lock(mutex);
        Picture& picture = pictures[key];
        if (!picture)
        {
            picture = std::make_shared<const Canvas>(paint());
        }
        return picture;
    }

private:
    std::mutex mutex;
    std::map<Key, Picture> pictures;
};

Picture grown(const char* wood, const Seedling& seedling, double scale)
{
    static Album<std::tuple<std::string, int, double, double>> trees;
    return trees.get(
        {wood, seedling.shape, seedling.size, scale}, [&]
        { return landscape::tree(wood, static_cast<std::size_t>(seedling.shape), seedling.size, scale); });
}

constexpr double treeShadow = 0.3;

class WoodPainter
{
public:
    explicit WoodPainter(const Order& order)
        : crossings(order.word(0)), bays(crossings.seed()), canvas(order.canvas()), scenery(1)
    {
        canvas.paint(cellGrass(canvas.scale));
    }

    Canvas paint()
    {
        const auto shade = [this](double x, double y) {
            return 0.55 * std::clamp((thickness({x, y}) - 0.5) * 3.5, 0.0, 1.0);
        };
        canvas.paint(Colour(0x243410), canvas.measure(shade));
        std::vector<Seedling> seedlings = plantBorders();
        const auto taken = static_cast<std::ptrdiff_t>(seedlings.size());
        sow(seedlings, crossings.seed(),
            {halfTree, wholeTree, cellWidth - 2 * halfTree, cellHeight - wholeTree - 1});
        for (const Seedling& seedling : std::span(seedlings).subspan(taken))
        {
            constexpr double luckOfStragglers = 0.94;
            const bool isStraggler = seedling.luck > luckOfStragglers && thickness(seedling.foot) > 0.25;
            plant(seedling, seedling.foot, isStraggler);
        }
        scenery.drawOn(canvas);
        return canvas;
    }

private:
    enum Kind
    {
        leaves = 1,
        pines
    };

    /// There are trees where it is more than a half. Leaves reach further than pines, so that edges don't run
    /// in line.
    double thickness(Point place) const
    {
        const double wood = 1.15 * crossings.share(leaves, place) + 0.96 * crossings.share(pines, place);
        return wood + bays.at(place) * std::min(1.0, 4 * wood);
    }

    /// `place` is where the crossings are asked.
    void plant(const Seedling& seedling, Point place, bool isStraggler = false)
    {
        if (thickness(place) + 0.09 * seedling.luck < 0.5 && !isStraggler)
        {
            return;
        }
        const double inclination = crossings.share(pines, place) - crossings.share(leaves, place);
        const bool isPine = inclination + 0.7 * seedling.taste > 0;
        constexpr int firstBirch = 9;
        const char* const wood = isPine ? "pines" : seedling.shape < firstBirch ? "leaves" : "birches";
        scenery.add(*grown(wood, seedling, canvas.scale), seedling.foot, treeShadow);
    }

    /// Trees that reach across a border have the same places in all cells, and whether they stand there is up
    /// to what both sides know. Returns the places.
    std::vector<Seedling> plantBorders()
    {
        std::vector<Seedling> everywhere;
        sow(everywhere, 7, {0, 0, cellWidth, cellHeight});
        std::vector<Seedling> taken;
        for (const Seedling& seedling : everywhere)
        {
            const Point foot = seedling.foot;
            const bool isLeft = foot.x < halfTree;
            const bool isBeside = isLeft || foot.x > cellWidth - halfTree;
            const bool isAbove = foot.y < wholeTree;
            const Point border{isLeft ? 0 : isBeside ? cellWidth : foot.x, isAbove ? 0 : foot.y};
            for (const Point next : {Point{0, 0},
                                     {cellWidth, 0},
                                     {-cellWidth, 0},
                                     {0, cellHeight},
                                     {cellWidth, cellHeight},
                                     {-cellWidth, cellHeight}})
            {
                const Point place{border.x + next.x, border.y + next.y};
                const bool isHere = (isBeside || next.x == 0) && (isAbove || next.y == 0);
                if ((isBeside || isAbove) && isHere && place.x >= 0 && place.x <= cellWidth)
                {
                    taken.push_back(seedling);
                    taken.back().foot = {foot.x + next.x, foot.y + next.y};
                    plant(taken.back(), place);
                }
            }
        }
        return taken;
    }

    static constexpr double halfTree = 7;
    static constexpr double wholeTree = 18;

    Crossings crossings;
    Bays bays;
    Canvas canvas;
    Scenery scenery;
};

/// woods ABCD: A to D tell what the crossings bear: 0 meadow, 1 leaves, 2 pines.
Canvas paintWoods(const Order& order)
{
    return WoodPainter(order).paint();
}

const Recipe woodsRecipe("woods", paintWoods);

/// Summits with their feet as seen from where the mountain stands, and what covers them.
struct Mountain
{
    const char* cover;
    std::vector<Massif::Peak> peaks;
};

/// The first three stand on crossings, the others between them.
const Mountain& mountainNumbered(int number)
{
    static const std::array<Mountain, 6> mountains{{
        {"grey",
         {{{-6, -2}, 46, 40},
          {{36, 8}, 30, 30},
          {{-44, 10}, 25, 27},
          {{12, 20}, 17, 22},
          {{-20, 24}, 14, 20},
          {{62, 18}, 12, 18}}},
        {"grey",
         {{{-28, -18}, 33, 32},
          {{20, -6}, 38, 34},
          {{54, 10}, 20, 24},
          {{-8, 14}, 18, 22},
          {{-56, -4}, 14, 20},
          {{28, 24}, 12, 18}}},
        {"green",
         {{{-50, 18}, 16, 24},
          {{-18, 10}, 25, 28},
          {{16, -4}, 22, 27},
          {{46, -18}, 17, 24},
          {{8, 26}, 10, 20}}},
        {"grey", {{{0, 0}, 30, 28}, {{20, 8}, 18, 20}}},
        {"green", {{{0, 0}, 16, 26}, {{-18, 6}, 10, 20}, {{18, 4}, 12, 20}}},
        {"grey", {{{0, 0}, 22, 24}, {{-16, 6}, 18, 18}}},
    }};
    return mountains.at(static_cast<std::size_t>(number - 1));
}

/// Room for the land in front of a mountain's middle.
constexpr double forelands = 48;

Picture raised(int number, double scale)
{
    static Album<std::pair<int, double>> mountains;
    const auto raise = [&]
    {
        constexpr Point middle{90, 84};
        const Mountain& mountain = mountainNumbered(number);
        std::vector<Massif::Peak> peaks = mountain.peaks;
        for (Massif::Peak& peak : peaks)
        {
            peak.foot = {peak.foot.x + middle.x, peak.foot.y + middle.y};
        }
        Massif massif(2 * middle.x, middle.y + forelands, scale, 40 + number);
        massif.raise(peaks);
        massif.wear(0.25);
        return massif.seen(mountain.cover);
    };
    return mountains.get({number, scale}, raise);
}

/// Pines gather at the feet of mountains, in flocks, and grow rarer with the distance.
void plantAtFeet(Canvas& canvas, const Mask& rock, int seed)
{
    constexpr double reach = 26;
    const Mask distances = -terrain::distanceTo(rock, canvas.scale);
    const Bays flocks(seed);
    std::vector<Seedling> seedlings;
    sow(seedlings, seed, {5, 18, cellWidth - 10, cellHeight - 19});
    Scenery pines(1);
    for (const Seedling& seedling : seedlings)
    {
        const double distance = distances(static_cast<int>(seedling.foot.y * canvas.scale),
                                          static_cast<int>(seedling.foot.x * canvas.scale));
        if (distance > 0 && 0.7 * seedling.luck + 5 * flocks.at(seedling.foot) > 3 * distance / reach - 0.8)
        {
            pines.add(*grown("pines", seedling, canvas.scale), seedling.foot, treeShadow);
        }
    }
    pines.drawOn(canvas);
}

/// mountains ABCD: A to D tell which mountains the crossings bear: 0 none, or 1 to 3.
Canvas paintMountains(const Order& order)
{
    const Crossings crossings(order.word(0));
    Canvas canvas = order.canvas();
    canvas.paint(cellGrass(canvas.scale));
    Scenery scenery(1);
    for (const int column : {0, 1})
    {
        for (const int row : {0, 1})
        {
            if (const int number = crossings.at(column, row); number > 0)
            {
                scenery.add(*raised(number, canvas.scale), {column * cellWidth, row * cellHeight + forelands},
                            0);
            }
        }
    }
    cv::RNG random(static_cast<std::uint64_t>(crossings.seed()));
    const Point middle{random.uniform(58.0, 72.0), random.uniform(52.0, 62.0)};
    if (crossings.share(0, middle) < 0.6)
    {
        scenery.add(*raised(random.uniform(4, 7), canvas.scale), {middle.x, middle.y + forelands}, 0);
    }
    Canvas mountains = order.canvas();
    scenery.drawOn(mountains);
    canvas.draw(mountains, 0, 0);
    plantAtFeet(canvas, mountains.alpha(), crossings.seed());
    return canvas;
}

const Recipe mountainsRecipe("mountains", paintMountains);

} // namespace
} // namespace art
