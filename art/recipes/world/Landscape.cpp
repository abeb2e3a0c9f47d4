/*
 * Makes single trees and plants groves with them. A named wood has either kinds that are grown by
 * code, recoloured when it has a season, or painted groups that are cut into single trees once and
 * then kept. grow() walks over staggered rows, decides by a rounded outline and noise which places
 * belong to the grove, and hands each tree with its foot to the caller, who does the drawing. The
 * random numbers for shapes, sizes and places start from the grove's seed.
 */
#include "art/recipes/world/Landscape.h"

#include "art/paint/Figures.h"
#include "art/paint/Sources.h"
#include "art/recipes/land/Trees.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <mutex>

namespace art::landscape
{
namespace
{

/// What grows in a wood: trees that we grow ourselves, or painted groups from which single ones are cut.
struct Wood
{
    std::string_view name;
    /// At the size 1, in points.
    double height;
    // Decides where the trees come from: when this is empty, `painted` has to name a group. A
    // season needs one ramp for each entry here, since tree() uses the same index for both.
    std::vector<const char*> grown;
    /// Leaves of another season, from the shade to the sun.
    std::vector<Ramp> season = {};
    std::vector<const char*> painted = {};
};

const Wood& woodNamed(const std::string& name)
{
    static const std::array woods{
        Wood{"leaves", 11, {"oak", "beech", "alder", "oak", "beech", "aspen"}},
        Wood{"birches", 11, {"aspen", "beech", "aspen"}},
        Wood{"pines",
             13,
             {"spruce", "larch", "spruce", "alder", "spruce"},
             {{{0, Colour(0x0A2212)}, {0.5F, Colour(0x2A5A30)}, {1, Colour(0x86AC5C)}},
              {{0, Colour(0x102A10)}, {0.5F, Colour(0x3C6C2A)}, {1, Colour(0xA0BC5C)}},
              {{0, Colour(0x0A2014)}, {0.5F, Colour(0x245038)}, {1, Colour(0x78A468)}},
              {{0, Colour(0x142E0C)}, {0.5F, Colour(0x46782A)}, {1, Colour(0xA4C658)}},
              {{0, Colour(0x0C2612)}, {0.5F, Colour(0x326030)}, {1, Colour(0x8CB060)}}}},
        Wood{"autumn",
             11,
             {"oak", "beech", "alder", "maple"},
             {{{0, Colour(0x3A1408)}, {0.5F, Colour(0xA84818)}, {1, Colour(0xF09838)}},
              {{0, Colour(0x40200A)}, {0.5F, Colour(0xB87020)}, {1, Colour(0xF4C450)}},
              {{0, Colour(0x34100A)}, {0.5F, Colour(0x8C3014)}, {1, Colour(0xD87030)}},
              {{0, Colour(0x3A280C)}, {0.5F, Colour(0x9C8028)}, {1, Colour(0xE8D064)}}}},
        Wood{"snow",
             13,
             {"spruce", "larch"},
             {{{0, Colour(0x10282C)},
               {0.3F, Colour(0x3A625C)},
               {0.5F, Colour(0xB4CCD0)},
               {0.75F, Colour(0xFFFFFF)}},
              {{0, Colour(0x16302C)},
               {0.35F, Colour(0x46705C)},
               {0.6F, Colour(0xC4D8D8)},
               {0.85F, Colour(0xFFFFFF)}}}},
        Wood{"frost",
             10,
             {"oak", "beech"},
             {{{0, Colour(0x2E2220)},
               {0.4F, Colour(0x7C685C)},
               {0.7F, Colour(0xD0CCD0)},
               {1, Colour(0xFFFFFF)}},
              {{0, Colour(0x2A2224)},
               {0.4F, Colour(0x746866)},
               {0.7F, Colour(0xC8CCD6)},
               {1, Colour(0xFFFFFF)}}}},
        Wood{"bare", 12, {}, {}, {"deciduous-winter-sparse", "deciduous-winter-sparse2"}},
        Wood{"palms", 12, {}, {}, {"tropical/palm-desert-sparse", "tropical/palm-desert-sparse2"}},
    };
    const auto wood = std::ranges::find(woods, name, &Wood::name);
    if (wood == woods.end())
    {
        throw std::runtime_error("there is no wood named " + name);
    }
    return *wood;
}

// Appends the single trees of a painted group to `trees`. Pieces of 90 pixels or less are dropped,
// and the upper median of the rest is the usual size. With pieces of 60, 300, 320 and 700 pixels
// the usual one has 320 and the limit is 480, so two trees result. A group without any piece above
// 90 pixels makes sizes.at() throw.
void cutTrees(const Canvas& group, std::vector<Canvas>& trees)
{
    constexpr int largestTwig = 90;
    cv::Mat labels;
    cv::Mat statistics;
    cv::Mat centres;
    const int count = cv::connectedComponentsWithStats(group.alpha() > 0.75F, labels, statistics, centres, 8);
    std::vector<int> sizes;
    for (int label = 1; label < count; ++label)
    {
        if (const int size = statistics.at<int>(label, cv::CC_STAT_AREA); size > largestTwig)
        {
            sizes.push_back(size);
        }
    }
    std::ranges::sort(sizes);
    const int usual = sizes.at(sizes.size() / 2);
    for (int label = 1; label < count; ++label)
    {
        // Larger ones are two trees that touch each other.
        const int size = statistics.at<int>(label, cv::CC_STAT_AREA);
        if (size <= largestTwig || size > usual * 3 / 2)
        {
            continue;
        }
        // The soft edge belongs to the tree, the painted shadow does not.
        cv::Mat own;
        cv::dilate(labels == label, own, cv::Mat::ones(3, 3, CV_8U));
        Canvas tree = group;
        tree.pixels.setTo(cv::Scalar::all(0), own == 0);
        trees.push_back(tree.trimmed());
    }
}

// The lock is held while the groups are cut, so a second thread waits and then finds the list
// filled. The reference may outlive the lock because std::map doesn't move its elements and a
// filled list isn't changed again.
const std::vector<Canvas>& paintedTrees(const Wood& wood)
{
    static std::mutex mutex;
    static std::map<std::string_view, std::vector<Canvas>> known;
    const std::scoped_lock lock(mutex);
    std::vector<Canvas>& found = known[wood.name];
    if (found.empty())
    {
        for (const char* group : wood.painted)
        {
            cutTrees(sources::wesnoth("terrain/forest/" + std::string(group)).mirrored(), found);
        }
    }
    return found;
}

/// A wood has many trees, but only some different ones.
class Nursery
{
public:
    Nursery(const Grove& plantedGrove, double pixelsPerPoint, int seed)
        : grove(plantedGrove), scale(pixelsPerPoint), random(static_cast<std::uint64_t>(seed))
    {
    }

    // uniform() excludes its upper bound: 12 shapes and 6 sizes from 0.7 to 1.2 give at most 72
    // pictures, however many trees the grove has. With the default grove size of 1.2, pines are
    // asked to be 10.9 to 18.7 points high.
    const Canvas& tree()
    {
        const int shape = random.uniform(0, 12);
        const int tenths = random.uniform(7, 13);
        const std::pair key(shape, tenths);
        const auto known = grown.find(key);
        return known != grown.end()
                   ? known->second
                   : grown
                         .emplace(key, landscape::tree(grove.wood, static_cast<std::size_t>(shape),
                                                       grove.size * tenths / 10, scale))
                         .first->second;
    }

private:
    const Grove& grove;
    double scale;
    cv::RNG random;
    std::map<std::pair<int, int>, Canvas> grown;
};

// Takes the green channel as brightness. Dividing by alpha keeps soft edges from turning dark:
// green 0.3 at alpha 0.6 gives 0.3 / 0.6 * 1.2 = 0.6 on the ramp. The lower limit of 0.01 avoids a
// division by zero where the picture is empty.
Canvas inSeason(const Canvas& tree, const Ramp& leaves)
{
    Mask light;
    cv::extractChannel(tree.pixels, light, 1);
    const Mask alpha = tree.alpha();
    Canvas turned(tree.width(), tree.height(), tree.scale);
    turned.paint(colourise(light / cv::max(alpha, 0.01F) * 1.2, leaves), alpha);
    return turned;
}

} // namespace

Canvas tree(const std::string& name, std::size_t shape, double size, double scale)
{
    const Wood& wood = woodNamed(name);
    const double height = wood.height * size;
    if (wood.grown.empty())
    {
        const std::vector<Canvas>& trees = paintedTrees(wood);
        return figures::enlarged(trees[shape % trees.size()], height, scale);
    }
    // The shape picks the kind by its remainder and is also the seed, so shapes 0 and 6 of
    // "leaves" are both oaks, but grown from different seeds.
    const std::size_t kind = shape % wood.grown.size();
    const Canvas tree = trees::grown(wood.grown[kind], height, scale, static_cast<int>(shape)).trimmed();
    return wood.season.empty() ? tree : inSeason(tree, wood.season[kind]);
}

// `plant` gets a reference into the nursery, which ends with this call, so it has to copy a tree
// that it wants to keep. The spacing must be above 0, as both loops step by it.
void grow(const Grove& grove, double scale, int seed,
          const std::function<void(const Canvas& tree, Point foot)>& plant)
{
    Nursery nursery(grove, scale, seed);
    cv::RNG random(static_cast<std::uint64_t>(seed) * 7919 + 17);
    const Mask bays =
        noise({static_cast<int>(grove.radiusX * 2) + 1, static_cast<int>(grove.radiusY * 2) + 1},
              grove.spacing * 3, grove.spacing * 2, seed, 2);
    // At spacing 8 the rows are 4.96 points apart and odd ones start 4 points further right. A
    // foot moves at most 0.4 of a row up or down, so the rows stay in order from back to front.
    const double rowStep = grove.spacing * 0.62;
    int row = 0;
    for (double y = 0; y <= grove.radiusY * 2; y += rowStep, ++row)
    {
        for (double x = (row % 2) * grove.spacing / 2; x <= grove.radiusX * 2; x += grove.spacing)
        {
            // A little fuller than an ellipse.
            constexpr double fullness = 2.3;
            const double edge = std::pow(std::pow(std::abs(x / grove.radiusX - 1), fullness) +
                                             std::pow(std::abs(y / grove.radiusY - 1), fullness),
                                         1 / fullness) +
                                0.22 * bays(static_cast<int>(y), static_cast<int>(x));
            const Point foot{grove.centre.x - grove.radiusX + x + random.uniform(-0.35, 0.35) * grove.spacing,
                             grove.centre.y - grove.radiusY + y + random.uniform(-0.4, 0.4) * rowStep};
            // Taken before the test of the edge, like the random numbers of the foot, so that
            // places outside use up their numbers too and another fullness doesn't reshuffle the
            // trees that remain.
            const Canvas& tree = nursery.tree();
            if (edge < 1)
            {
                plant(tree, foot);
            }
        }
    }
}

} // namespace art::landscape
