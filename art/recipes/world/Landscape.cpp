#include "art/recipes/world/Landscape.h"

#include "art/paint/Figures.h"
#include "art/paint/Sources.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <mutex>

namespace art::landscape
{
namespace
{

/// Groups of trees that stand apart, so that each can be cut out.
struct Wood
{
    std::string_view name;
    std::vector<const char*> groups;
    /// Painted woods are bluer than our ground.
    Colour tint = {1, 1, 1};
};

const Wood& woodNamed(const std::string& name)
{
    static const std::array woods{
        Wood{"leaves",
             {"deciduous-summer-sparse", "deciduous-summer-sparse2", "deciduous-summer-sparse3"},
             {1.2F, 1.06F, 0.8F}},
        Wood{"pines", {"pine-sparse", "pine-sparse2", "pine-sparse3", "pine-sparse4"}, {1.3F, 1.16F, 0.78F}},
        Wood{"autumn", {"deciduous-fall-sparse", "deciduous-fall-sparse2", "deciduous-fall-sparse3"}},
        Wood{"snow", {"snow-forest-sparse", "snow-forest-sparse2", "snow-forest-sparse3"}},
        Wood{"bare", {"deciduous-winter-sparse", "deciduous-winter-sparse2"}},
        Wood{"palms", {"tropical/palm-desert-sparse", "tropical/palm-desert-sparse2"}},
    };
    const auto wood = std::ranges::find(woods, name, &Wood::name);
    if (wood == woods.end())
    {
        throw std::runtime_error("there is no wood named " + name);
    }
    return *wood;
}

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

} // namespace

const std::vector<Canvas>& trees(const std::string& wood)
{
    static std::mutex mutex;
    static std::map<std::string, std::vector<Canvas>> known;
    const std::scoped_lock lock(mutex);
    std::vector<Canvas>& found = known[wood];
    if (found.empty())
    {
        const Wood& kind = woodNamed(wood);
        for (const char* group : kind.groups)
        {
            const Canvas painted = sources::wesnoth("terrain/forest/" + std::string(group)).mirrored();
            cutTrees(painted.graded(1, 1, 1, kind.tint), found);
        }
    }
    return found;
}

void plant(Scenery& scenery, const Grove& grove, double scale, int seed,
           const std::function<bool(Box)>& isFree)
{
    const std::vector<Canvas>& kinds = trees(grove.wood);
    cv::RNG random(static_cast<std::uint64_t>(seed) * 7919 + 17);
    const double rowStep = grove.spacing * 0.62;
    int row = 0;
    for (double y = -grove.radiusY; y <= grove.radiusY; y += rowStep, ++row)
    {
        for (double x = -grove.radiusX + (row % 2) * grove.spacing / 2; x <= grove.radiusX;
             x += grove.spacing)
        {
            const Point foot{grove.centre.x + x + random.uniform(-0.3, 0.3) * grove.spacing,
                             grove.centre.y + y + random.uniform(-0.35, 0.35) * rowStep};
            // Fuller than an ellipse, since most woods grow in rectangles.
            const double edge =
                std::pow(std::pow(std::abs(x / grove.radiusX), 3) + std::pow(std::abs(y / grove.radiusY), 3),
                         1 / 3.0) +
                random.uniform(-0.2, 0.1);
            const Canvas& kind =
                kinds[static_cast<std::size_t>(random.uniform(0, static_cast<int>(kinds.size())))];
            const double height = kind.height() * grove.size * random.uniform(0.88, 1.1) / 2;
            const double width = kind.width() * height / kind.height();
            if (edge < 1 && isFree({foot.x - width / 2, foot.y - height, width, height}))
            {
                scenery.add(figures::enlarged(kind, height, scale), foot, 0.3);
            }
        }
    }
}

Canvas mountain(const std::string& name, double scale, double size)
{
    const std::string stem = "terrain/mountains/" + name;
    Canvas whole = sources::wesnoth(stem + "_1");
    for (int part = 2; std::filesystem::exists(
             sources::file("wesnoth/data/core/images/" + stem + "_" + std::to_string(part) + ".png"));
         ++part)
    {
        whole.draw(sources::wesnoth(stem + "_" + std::to_string(part)), 0, 0);
    }
    // A crater is open.
    const Canvas closed = figures::withoutGaps(whole.trimmed().mirrored(), Colour(0xE8601C));
    constexpr double margin = 2;
    whole = Canvas(closed.width() + 2 * margin, closed.height() + 2 * margin, 1);
    whole.draw(closed, margin, margin);
    const Mask solid = whole.alpha();
    const Mask depth = terrain::distanceTo(solid, 1) + Material(whole).bumps(14, 5, 2) * 4;
    Mask kept = smoothStep(2, 16, depth);
    for (int x = 0; x < solid.cols; ++x)
    {
        int top = 0;
        while (top < solid.rows && solid(top, x) < 0.5F)
        {
            ++top;
        }
        // The ridge against the sky stays sharp, the slopes at both ends do not.
        const double ridge = std::clamp((std::min(x, solid.cols - x) - solid.cols * 0.1) / 16.0, 0.0, 1.0);
        for (int y = top; y < solid.rows; ++y)
        {
            const double below = std::clamp((y - top - 8) / 16.0, 0.0, 1.0);
            kept(y, x) = std::max(kept(y, x), static_cast<float>(ridge * (1 - below)));
        }
    }
    // Its lowest part is a narrow tail.
    const Mask tail = whole.measure([&](double, double y) { return y - whole.height() * 0.8; });
    whole.keep(kept.mul(1 - smoothStep(-10, 12, tail + Material(whole).bumps(18, 6, 2) * 5)));
    whole.scale = 2;
    return whole.resized(whole.width() * size, whole.height() * size).atScale(scale);
}

} // namespace art::landscape
