/*
 * Makes ground textures out of hexagon pictures, masks for places and ways on them, and the
 * shadows that standing pictures cast. Textures and masks match the canvas pixel for pixel, so
 * that they can be combined by position, while sizes and places are given in points. A road goes
 * from a smoothed line to a drawn stroke and then to distances from its edge, and such masks can
 * steer how two textures blend.
 */
#include "art/paint/Terrain.h"

#include "art/paint/Sources.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

namespace art::terrain
{
namespace
{

constexpr int hexagonSize = 72;
// Three quarters of a hexagon's width: neighbouring columns overlap by 18 and interlock, because
// every second one sits half a hexagon lower.
constexpr int columnStep = 54;

struct Kind
{
    std::string_view name;
    /// The first picture has no number.
    std::string_view file;
    // The highest number to try, not a promise that the picture exists: 8 for green means green,
    // green2 and so on up to green8.
    int variants;
};

constexpr std::array kinds{
    Kind{"green", "grass/green", 8},    Kind{"semidry", "grass/semi-dry", 6},
    Kind{"dry", "grass/dry", 6},        Kind{"leaves", "grass/leaf-litter", 1},
    Kind{"dirt", "flat/dirt", 7},       Kind{"darkdirt", "flat/dirt-dark", 7},
    Kind{"road", "flat/road", 4},       Kind{"cleanroad", "flat/road-clean", 3},
    Kind{"path", "flat/stone-path", 2}, Kind{"paving", "interior/stone-regular", 5},
    Kind{"beach", "sand/beach", 8},     Kind{"desert", "sand/desert", 8},
    Kind{"snow", "frozen/snow", 4},
};

// Collects the pictures of one kind that are present in the source folder and passes over absent
// numbers. An unknown kind throws.
std::vector<cv::Mat4f> hexagonsOf(std::string_view kindName)
{
    const auto kind = std::ranges::find(kinds, kindName, &Kind::name);
    if (kind == kinds.end())
    {
        throw std::runtime_error("there is no ground named '" + std::string(kindName) + "'");
    }
    std::vector<cv::Mat4f> hexagons;
    for (int variant = 1; variant <= kind->variants; ++variant)
    {
        const std::string name =
            "terrain/" + std::string(kind->file) + (variant > 1 ? std::to_string(variant) : "");
        if (std::filesystem::exists(sources::file("wesnoth/data/core/images/" + name + ".png")))
        {
            hexagons.push_back(sources::wesnoth(name).pixels);
        }
    }
    return hexagons;
}

} // namespace

Texture surface(const Canvas& canvas, const std::string& kind, int seed)
{
    const std::vector<cv::Mat4f> hexagons = hexagonsOf(kind);
    const int width = static_cast<int>(std::ceil(canvas.width()));
    const int height = static_cast<int>(std::ceil(canvas.height()));
    // The hexagons are laid at one pixel per point and enlarged afterwards, so their size in
    // points stays the same at every canvas scale.
    Canvas sheet(width, height, 1);
    // The generator starts from the seed alone, so the same seed and size give the same ground
    // each time.
    cv::RNG random(static_cast<std::uint64_t>(seed) * 31 + 5);
    int column = 0;
    // Starting one hexagon before the edge keeps the left and upper borders covered, even where a
    // column is shifted down by 36.
    for (int x = -hexagonSize; x < width + hexagonSize; x += columnStep, ++column)
    {
        for (int y = -hexagonSize; y < height + hexagonSize; y += hexagonSize)
        {
            const cv::Mat4f& hexagon =
                hexagons[static_cast<std::size_t>(random.uniform(0, static_cast<int>(hexagons.size())))];
            sheet.draw(Canvas(hexagon, 1), x, y + (column % 2 == 1 ? hexagonSize / 2 : 0));
        }
    }
    cv::Mat4f scaled;
    cv::resize(sheet.pixels, scaled, canvas.pixels.size(), 0, 0, cv::INTER_CUBIC);
    Texture result(scaled.size());
    // Dividing by the fourth channel takes the coverage out of the colour, so that soft hexagon
    // edges do not show as dark seams. The lower limit of 0.05 prevents division by zero where
    // nothing was drawn.
    std::transform(scaled.begin(), scaled.end(), result.begin(),
                   [](const cv::Vec4f& pixel)
                   { return cv::Vec3f(pixel[0], pixel[1], pixel[2]) / std::max(0.05F, pixel[3]); });
    return result;
}

// Coverage runs from 0, which keeps the lower texture, to 1, which shows only the upper one. All
// three must have the same size, since the loop follows the lower texture and reads the others
// unchecked.
Texture blended(const Texture& below, const Texture& above, const Mask& coverage)
{
    Texture result(below.size());
    for (int y = 0; y < below.rows; ++y)
    {
        for (int x = 0; x < below.cols; ++x)
        {
            result(y, x) = below(y, x) * (1 - coverage(y, x)) + above(y, x) * coverage(y, x);
        }
    }
    return result;
}

Texture tinted(const Texture& texture, Colour factors)
{
    Texture result;
    cv::multiply(texture, cv::Scalar(factors.red, factors.green, factors.blue), result);
    return result;
}

Mask distanceTo(const Mask& mask, double scale)
{
    Mask inside;
    Mask outside;
    cv::distanceTransform(mask > 0.5F, inside, cv::DIST_L2, cv::DIST_MASK_PRECISE);
    cv::distanceTransform(mask <= 0.5F, outside, cv::DIST_L2, cv::DIST_MASK_PRECISE);
    // At each pixel one of the two distances is zero, so the difference carries the sign. Six
    // pixels inside at scale 2 gives 3 points.
    Mask distances = (inside - outside) / scale;
    // The distances jump from one pixel inside to one pixel outside; a slight blur smooths that
    // step at the edge.
    cv::GaussianBlur(distances, distances, {}, 0.9);
    return distances;
}

// A Catmull-Rom curve: each stretch runs between two given points, and their outer neighbours set
// its direction. Three points with 12 steps give 2 * 12 + 1 = 25 points. At least one point is
// needed.
std::vector<Point> smoothLine(const std::vector<Point>& points, int steps)
{
    std::vector<Point> line;
    // Signed indices let the curve ask for the neighbour before the first point or after the last;
    // the end point is then repeated.
    const auto at = [&](std::ptrdiff_t i)
    { return points[static_cast<std::size_t>(std::clamp<std::ptrdiff_t>(i, 0, std::ssize(points) - 1))]; };
    const auto curve = [](double a, double b, double c, double d, double t)
    {
        return 0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t +
                      (3 * b - a - 3 * c + d) * t * t * t);
    };
    for (std::ptrdiff_t i = 0; i + 1 < std::ssize(points); ++i)
    {
        for (int step = 0; step < steps; ++step)
        {
            const double t = static_cast<double>(step) / steps;
            line.push_back({curve(at(i - 1).x, at(i).x, at(i + 1).x, at(i + 2).x, t),
                            curve(at(i - 1).y, at(i).y, at(i + 1).y, at(i + 2).y, t)});
        }
    }
    line.push_back(points.back());
    return line;
}

// The corners run clockwise from the left one, the order that shapes::convex expects.
Polygon diamond(Point centre, double width, double height)
{
    return {{centre.x - width / 2, centre.y},
            {centre.x, centre.y - height / 2},
            {centre.x + width / 2, centre.y},
            {centre.x, centre.y + height / 2}};
}

Mask area(const Canvas& canvas, const Polygon& corners)
{
    return areas(canvas, {corners});
}

Mask areas(const Canvas& canvas, const std::vector<Polygon>& polygons)
{
    return canvas.drawMask(
        [&](cairo_t* context)
        {
            for (const Polygon& polygon : polygons)
            {
                for (const Point corner : polygon)
                {
                    cairo_line_to(context, corner.x, corner.y);
                }
                cairo_close_path(context);
                // Filling each polygon separately also empties the path, so overlapping polygons
                // add up and the next one starts afresh.
                cairo_fill(context);
            }
        });
}

Mask road(const Canvas& canvas, const std::vector<Point>& points, double width)
{
    const Mask way = canvas.drawMask(
        [&](cairo_t* context)
        {
            for (const Point point : smoothLine(points))
            {
                cairo_line_to(context, point.x, point.y);
            }
            cairo_set_line_width(context, width);
            // Round ends carry the way half its width beyond the first and last point.
            cairo_set_line_cap(context, CAIRO_LINE_CAP_ROUND);
            cairo_set_line_join(context, CAIRO_LINE_JOIN_ROUND);
            cairo_stroke(context);
        });
    return distanceTo(way, canvas.scale);
}

void castShadow(Canvas& ground, const Canvas& standing, Point foot, double strength)
{
    constexpr double flatness = 0.3;
    constexpr double lean = 0.62;
    // A point of the picture falls as far to the right as it stands high, and lies nearly flat.
    const double left = foot.x - standing.width() / 2;
    // Turns pixels of the standing picture into pixels of the ground, as the two may have
    // different scales.
    const double scaleRatio = ground.scale / standing.scale;
    const double height = standing.pixels.rows;
    // The bottom row keeps its horizontal place and lands two points above the foot. Higher rows
    // move right by 0.62 and up by 0.3 of their height: the top of a picture 100 points high lands
    // 62 points to the right and 32 above the foot.
    const cv::Matx23d fall(scaleRatio, -lean * scaleRatio, left * ground.scale + lean * scaleRatio * height,
                           0, flatness * scaleRatio,
                           foot.y * ground.scale - flatness * scaleRatio * height - ground.scale * 2);
    Mask shadow;
    cv::warpAffine(standing.alpha(), shadow, fall, ground.pixels.size(), cv::INTER_LINEAR);
    cv::GaussianBlur(shadow, shadow, {}, ground.scale);
    // Without shadow the factor is 1; under full shadow at strength 0.42 it is 0.58.
    ground.shade(1 - shadow * strength);
}

} // namespace art::terrain
