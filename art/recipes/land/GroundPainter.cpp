/*
 * Paints a map's ground into one image of floating-point colours, layer upon layer. Most layers
 * start from a mask of distances to an outline, positive inside, add noise so that the edge looks
 * ragged, and turn the sum into coverage for blending. The constructor makes the shared noise
 * once. A layer covers what earlier calls left, so the order of calls decides what lies on top,
 * and the grass, which replaces the whole image, belongs first. Water and waterfalls also note
 * their cover in `wet`. The finished picture is a clamped copy.
 */
#include "art/recipes/land/GroundPainter.h"

#include "art/paint/Sources.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>

namespace art
{
namespace
{

/// A value for every pixel from its place in points.
template<class Function>
Mask compute(const Canvas& canvas, Function function)
{
    Mask result(canvas.pixels.size());
    for (int y = 0; y < result.rows; ++y)
    {
        for (int x = 0; x < result.cols; ++x)
        {
            // The function gets column before row, while masks are read as (row, column). The half
            // pixel takes its middle: at scale 2, column 3 stands for 1.75 points.
            result(y, x) =
                static_cast<float>(function(x, y, (x + 0.5) / canvas.scale, (y + 0.5) / canvas.scale));
        }
    }
    return result;
}

// A soft peak: 1 at value 0, about 0.37 at `width` to either side, and close to nothing from three
// widths on.
double bell(double value, double width)
{
    return std::exp(-value * value / (width * width));
}

// A smooth rise from 0 at `from` to 1 at `to`, level at both ends, for one number; a quarter of
// the way gives about 0.16. The two limits must differ, as their difference is divided by.
double step(double from, double to, double value)
{
    const double share = std::clamp((value - from) / (to - from), 0.0, 1.0);
    return share * share * (3 - 2 * share);
}

} // namespace

// The canvas lends its size and scale, while the painting goes into `image`. That is allocated but
// not filled, so paintGrass() has to run before anything is blended or darkened. `wet` starts at
// zero, as there is no water yet.
GroundPainter::GroundPainter(double width, double height, double scale)
    : canvas(width, height, scale), image(canvas.pixels.size()), wet(Mask::zeros(canvas.pixels.size()))
{
    const Material material(canvas);
    // Four noises from coarse to fine, with hills of about 160, 60, 14 and 5 points. Because the
    // layers share them, their edges and patches follow the same ground.
    broad = material.bumps(160, 1);
    wide = material.bumps(60, 2);
    fine = material.bumps(14, 3, 2);
    finest = material.bumps(5, 4, 2);
}

void GroundPainter::paintGrass()
{
    const Material material(canvas);
    image = surface("green", 1);
    // Half dry grass covers wide stretches: where broad is 0.2 and wide 0, the share is exactly
    // one half. Dry grass needs higher noise, from 0.75 on, and stops at 0.7 so that the layer
    // below still shows.
    blend(surface("semidry", 2), smoothStep(-0.35, 0.75, broad + wide * 0.35));
    blend(surface("dry", 3), smoothStep(0.75, 1.5, broad * 0.6 + wide + fine * 0.2) * 0.7);
    image = terrain::tinted(image, Colour(1.04F, 1.0F, 0.92F));
    // Capping the noise at 1.4 keeps the brightness between 0.776 and 1.224, so that no hill gets
    // glaring or black.
    const Mask light = 1 + cv::max(cv::min(material.bumps(220, 9), 1.4), -1.4) * 0.16;
    image = shaded(image, light);
}

// Lays a surface where the distances are positive. The rim is darkened before blending, so the new
// surface hides its inner part and a shadow stays on the ground outside. The second darkening
// comes afterwards and falls on the new surface, strongest about 1.5 to 2 points inside the edge.
void GroundPainter::lay(const Texture& above, const Mask& distances, double softness, double rim)
{
    darken(smoothStep(-6, 0, distances).mul(1 - smoothStep(0, 4, distances)) * rim);
    blend(above, smoothStep(-0.8, softness, distances));
    darken(smoothStep(0, 1.5, distances).mul(1 - smoothStep(2, 8, distances)) * 0.16);
}

void GroundPainter::lay(const Texture& above, const std::vector<Way>& ways)
{
    // The noise is added to the distance itself, so the edge of the way wanders in and out by a
    // few points instead of merely growing blurred.
    lay(above, distance(along(ways)) + fine * 2.2 + finest);
}

void GroundPainter::yards(std::span<const Point> centres, double width, double height)
{
    std::vector<terrain::Polygon> diamonds;
    for (const Point centre : centres)
    {
        diamonds.push_back(terrain::diamond(centre, width, height));
    }
    // The yards go into one mask before distances are taken, so that diamonds which overlap merge
    // without an edge between them.
    const Mask ground = distance(terrain::areas(canvas, diamonds)) + wide * 2.4 + fine * 2.6;
    // Grass grows back in places, more in some yards than in others.
    const Mask worn = smoothStep(-0.9, 0.5, fine + wide * 0.8 + ground * 0.09);
    darken(smoothStep(-7, 1, ground) * 0.16);
    // Coverage is the yard's shape times its wear. Wear also grows with depth, by 0.9 at 10 points
    // inside, so that grass returns at the margins rather than in the middle.
    blend(surface("dirt", 4, Colour(1.16F, 1.08F, 0.95F)), smoothStep(-2.5, 3, ground).mul(worn) * 0.94);
}

void GroundPainter::field(const std::vector<Point>& corners, Colour crop, bool isTurned, int seed)
{
    // A map has many fields, so each touches only its own part.
    const auto [left, right] = std::ranges::minmax(corners, {}, &Point::x);
    const auto [upper, lower] = std::ranges::minmax(corners, {}, &Point::y);
    // Has to leave room for the dark rim, which begins 5 points outside the field, and for the
    // noise that moves the edge.
    constexpr double margin = 8;
    const cv::Rect reach = cv::Rect(static_cast<int>((left.x - margin) * canvas.scale),
                                    static_cast<int>((upper.y - margin) * canvas.scale),
                                    static_cast<int>((right.x - left.x + 2 * margin) * canvas.scale),
                                    static_cast<int>((lower.y - upper.y + 2 * margin) * canvas.scale)) &
                           cv::Rect(cv::Point(), canvas.pixels.size());
    const Canvas part(cv::Mat4f(reach.size()), canvas.scale);
    // Taken from the clipped and rounded rectangle, not from the corners, so that the outline
    // lands on the right pixels. A field that begins at x 3 would reach to -5; the rectangle then
    // starts at 0, and so does the origin.
    const Point origin{reach.x / canvas.scale, reach.y / canvas.scale};
    terrain::Polygon outline;
    for (const Point corner : corners)
    {
        outline.push_back({corner.x - origin.x, corner.y - origin.y});
    }
    const Mask distances = distance(terrain::area(part, outline)) + fine(reach) * 1.1;
    const Material material(part);
    const Mask plants = material.bumps(3.4, seed, 2);
    const Mask sway = material.bumps(14, seed + 1);
    constexpr double rowStep = 6.5;
    const Mask ridges = compute(part,
                                [&](int column, int row, double x, double y)
                                {
                                    // Rows run along lines that fall or rise by 1 for every 2
                                    // across, like the edges of ground seen at an angle. Measured
                                    // straight down, a new row comes every 6.5 points.
                                    const double way = isTurned ? y + x * 0.5 : y - x * 0.5;
                                    return std::sin(way * fullTurn / rowStep) + 0.4 * plants(row, column) +
                                           0.12 * sway(row, column);
                                });
    const Texture soil = material.plain(Colour(0x6E4A28));
    // The limits lie low on the wave, so that plants take more room than the furrows: at half
    // height, a ridge of 0, the crop already covers about 0.89.
    const Texture rows = terrain::blended(soil, material.plain(crop), smoothStep(-0.75, 0.2, ridges));
    const Mask light = relief(ridges + plants * 0.5, canvas.scale, 0.34, 0.6, 1.4).mul(1 + sway * 0.06);
    Texture ground = image(reach).clone();
    const Mask rim = smoothStep(-5, 0, distances).mul(1 - smoothStep(0, 2, distances)) * 0.34;
    ground = shaded(ground, 1 - rim);
    ground = terrain::blended(ground, shaded(rows, light), smoothStep(-0.8, 1.2, distances));
    // The steps above made new images, so the result has to be copied back; image(reach) is a
    // view, and writing to it changes the map.
    ground.copyTo(image(reach));
}

void GroundPainter::scatterFlowers(const Mask& taken, int groups)
{
    constexpr std::array colours{Colour(0xFAF2DC), Colour(0xF6CC3C), Colour(0xE4583E), Colour(0xB890E0)};
    // A fixed seed, so that a map gets the same flowers at each painting. Numbers are drawn before
    // `taken` is asked, so a changed mask removes or adds blossoms without moving the others.
    cv::RNG random(41);
    // A blossom paints from 1 pixel left of its place to 2 right of it, and down to 2 below. These
    // bounds keep those rectangles within the image, as OpenCV refuses a part that sticks out.
    const cv::Rect inside(2, 2, image.cols - 5, image.rows - 5);
    const auto paint = [&](cv::Point place, cv::Size size, Colour colour)
    { image(cv::Rect(place, size)).setTo(cv::Scalar(colour.red, colour.green, colour.blue)); };
    for (int group = 0; group < groups; ++group)
    {
        const cv::Point middle(random.uniform(0, image.cols), random.uniform(0, image.rows));
        const Colour colour = colours.at(static_cast<std::size_t>(random.uniform(0, 4)));
        const int count = random.uniform(4, 11);
        for (int i = 0; i < count; ++i)
        {
            const cv::Point place = middle + cv::Point(static_cast<int>(random.gaussian(5 * canvas.scale)),
                                                       static_cast<int>(random.gaussian(2.6 * canvas.scale)));
            // The bounds must be tested first, since `taken` is read at this very place.
            if (inside.contains(place) && taken(place) < 0.5F)
            {
                // A blossom in the light above its leaves.
                paint(place + cv::Point(-1, 1), {4, 2}, Colour(0x2C5214));
                paint(place, {2, 2}, colour * 0.86F);
                paint(place, {2, 1}, colour);
            }
        }
    }
}

Mask GroundPainter::waves() const
{
    const Canvas ocean = sources::wesnoth("terrain/water/ocean05");
    Mask grey(ocean.pixels.size());
    std::transform(ocean.pixels.begin(), ocean.pixels.end(), grey.begin(),
                   [](const cv::Vec4f& pixel)
                   { return pixel[0] * 0.3F + pixel[1] * 0.59F + pixel[2] * 0.11F; });
    cv::Scalar mean;
    cv::Scalar deviation;
    cv::meanStdDev(grey, mean, deviation);
    // Brings the tile to mean 0 and deviation 1, so that water() can set its limits in deviations
    // whatever the tile's brightness. The lower bound avoids dividing by zero for a flat tile.
    grey = (grey - mean[0]) / std::max(0.001, deviation[0]);
    // Two shifted layers, so that no seam of the tile shows.
    return compute(canvas,
                   [&](int x, int y, double, double)
                   {
                       const auto at = [&](double px, double py)
                       { return grey(static_cast<int>(py) % grey.rows, static_cast<int>(px) % grey.cols); };
                       const double edgeX =
                           std::pow(std::abs(std::fmod(x + 0.5, grey.cols) / grey.cols * 2 - 1), 3);
                       const double edgeY =
                           std::pow(std::abs(std::fmod(y + 0.5, grey.rows) / grey.rows * 2 - 1), 3);
                       // The share is near 0 in the middle of a tile and near 1 at its edges,
                       // where the layer shifted by half a tile takes over. The cube keeps the
                       // blend close to the edges: halfway out it is just 0.125.
                       const double share = std::max(edgeX, edgeY);
                       return at(x, y) * (1 - share) + at(x + grey.cols / 2.0, y + grey.rows / 2.0) * share;
                   });
}

void GroundPainter::water(const Mask& covered, const Water& style)
{
    const Mask distances = distance(covered) + fine * 2 + wide * 1.2;
    // The bank lies outside the water, at negative distances. With style.bank 10 it starts 10
    // points out, is full from 3.5 and fades in the last point before the water.
    const Mask bank =
        smoothStep(-style.bank, -style.bank * 0.35, distances).mul(1 - smoothStep(-1, 0, distances)) * 0.92;
    blend(style.isSea ? surface("beach", 8, Colour(1.02F, 0.98F, 0.86F))
                      : surface("dirt", 4, Colour(0.92F, 0.86F, 0.78F)),
          bank);
    darken(smoothStep(-3.5, -0.5, distances).mul(1 - smoothStep(-0.5, 0.5, distances)) * 0.3);

    // The sea takes 120 points from the shore to reach its deep colour, other water 26, so that
    // narrow rivers get a deep middle too.
    const Mask depth = smoothStep(0, style.isSea ? 120 : 26, distances);
    const Mask ripples = waves();
    Texture surfaceColours = colourise(depth, {{0, style.shallow}, {1, style.deep}});
    surfaceColours = shaded(surfaceColours, 1 + broad * 0.12);
    for (int y = 0; y < surfaceColours.rows; ++y)
    {
        for (int x = 0; x < surfaceColours.cols; ++x)
        {
            const float ripple = ripples(y, x);
            const float add = 0.045F * ripple * (0.6F + 0.4F * depth(y, x));
            // Glitter sits on the highest crests alone: a ripple of 1.3 deviations adds nothing,
            // 2.3 adds 0.16, and from 3.3 on it stays at 0.32.
            const float glitter = 0.16F * std::clamp(ripple - 1.3F, 0.F, 2.F);
            surfaceColours(y, x) += cv::Vec3f(0.8F * add + glitter, add + glitter, add + glitter);
        }
    }
    const Mask inside = smoothStep(-0.6, 0.8, distances);
    blend(surfaceColours, inside);
    // Taking the larger value keeps the water of earlier calls.
    wet = cv::max(wet, inside);

    // A line of foam at a given distance from the shore. The drift bends it away from the outline,
    // and the fine noise breaks it into pieces. At the shore itself it needs no drift; the sea
    // gets two fainter lines farther out.
    const auto foam = [&](double at, double width, double strength, double drift)
    {
        const Mask line = compute(canvas,
                                  [&](int x, int y, double, double)
                                  {
                                      return bell(distances(y, x) - at - drift * wide(y, x), width) *
                                             step(-0.4, 0.7, fine(y, x) + 0.3 * finest(y, x)) * strength;
                                  });
        blend(Colour(0xEDF7F5), line);
    };
    foam(2.2, 1.5, 0.9, 0);
    if (style.isSea)
    {
        foam(13, 2.2, 0.55, 4);
        foam(30, 2.2, 0.33, 4);
    }
}

void GroundPainter::cliff(const std::vector<Point>& line, const std::vector<double>& heights, int seed)
{
    const RockFace rock(canvas, seed);
    // One row of noise, so a column has one wobble for its whole height and the edge stays
    // connected from column to column.
    const Mask wobble = noise({image.cols, 1}, 30 * canvas.scale, 30 * canvas.scale, seed);
    for (int column = 0; column < image.cols; ++column)
    {
        const double x = (column + 0.5) / canvas.scale;
        // Finds the first point right of this column, which expects the line to run from left to
        // right. Columns before the first or after the last point are skipped, so that i - 1
        // exists and the division has a positive width.
        const auto next = std::ranges::find_if(line, [x](const Point& point) { return point.x > x; });
        if (next == line.begin() || next == line.end())
        {
            continue;
        }
        const auto i = static_cast<std::size_t>(next - line.begin());
        const double share = (x - line[i - 1].x) / (line[i].x - line[i - 1].x);
        const double top = std::lerp(line[i - 1].y, line[i].y, share) + 4 * wobble(0, column);
        // `heights` needs a value for each point of the line. Between x 10 with height 20 and x 30
        // with height 40, the column at x 15 has share 0.25 and height 25.
        const double height = std::lerp(heights[i - 1], heights[i], share);
        // Low ends get no rock, so that a cliff runs out into the ground.
        if (height > 5)
        {
            paintCliffColumn(column, top, height, rock);
        }
    }
}

void GroundPainter::paintCliffColumn(int column, double top, double height, const RockFace& rock)
{
    constexpr double shadowLength = 36;
    // Starts 6 points above the edge, because the soft cover and the hanging grass reach a little
    // above it.
    const int first = std::max(0, static_cast<int>((top - 6) * canvas.scale));
    const int last = std::min(image.rows, static_cast<int>((top + height + shadowLength) * canvas.scale));
    for (int row = first; row < last; ++row)
    {
        const double below = (row + 0.5) / canvas.scale - top;
        cv::Vec3f& pixel = image(row, column);
        if (below > height)
        {
            // The shadow at the foot halves the light, takes about 0.18 of it 9 points farther
            // down and under 0.01 at 36, where the loop ends without a visible step.
            pixel *= static_cast<float>(1 - 0.5 * std::exp((height - below) / 9));
            continue;
        }
        const auto cover = static_cast<float>(step(-0.7, 0.7, below));
        pixel = pixel * (1 - cover) + rock.at(column, row, below, below / height) * cover;
        // Dry grass hangs over the edge.
        const auto edge = static_cast<float>(0.45 * bell(below, 2.2));
        pixel = pixel * (1 - edge) + cv::Vec3f(0.8F, 0.78F, 0.5F) * edge;
    }
}

void GroundPainter::waterfall(Box fall, int seed)
{
    // Noise ten times as high as wide gives the upright streaks of falling water.
    const Mask streams = noise(canvas.pixels.size(), 3.4 * canvas.scale, 34 * canvas.scale, seed, 3);
    const Mask sway = Material(canvas).bumps(12, seed + 3, 2);
    // The product of four soft steps, one for each side of the box. Noise shifts the sides and the
    // lip, while the foot fades over 6 points into the pool.
    const auto coverage = [&](int column, int row, double x, double y)
    {
        const double shifted = x + 2.6 * sway(row, column) + 0.8 * finest(row, column);
        return step(fall.x - 1.2, fall.x + 1.2, shifted) *
               (1 - step(fall.right() - 1.2, fall.right() + 1.2, shifted)) *
               step(fall.y - 2.5, fall.y + 0.5, y + 1.4 * sway(row, column)) *
               (1 - step(fall.bottom() - 2, fall.bottom() + 4, y));
    };
    const Mask covered = compute(canvas, coverage);
    const Mask brightness = compute(canvas,
                                    [&](int column, int row, double, double y) {
                                        return 0.3 + 0.22 * streams(row, column) +
                                               0.3 * std::clamp((y - fall.y) / fall.height, 0.0, 1.0);
                                    });
    blend(colourise(brightness, {{0, Colour(0x4C92A6)}, {0.5F, Colour(0x9CCFDC)}, {1, Colour(0xFAFFFF)}}),
          covered);
    blend(Colour(0xF2F8F8), compute(canvas, [&](int column, int row, double, double y)
                                    { return bell(y - fall.y, 2.2) * covered(row, column) * 0.6; }));
    const Mask mist = compute(canvas,
                              [&](int column, int row, double x, double y)
                              {
                                  const double across = (x - fall.centre().x) / (fall.width * 0.6);
                                  const double below = (y - fall.bottom() - 3) / 15;
                                  return std::exp(-std::pow(across, 4) - below * below) *
                                         std::clamp(0.72 + 0.28 * fine(row, column), 0.0, 0.93);
                              });
    blend(Colour(0xEDF7F7), mist);
    wet = cv::max(wet, covered);
}

void GroundPainter::darken(const Mask& share)
{
    image = shaded(image, 1 - share);
}

void GroundPainter::blend(const Texture& above, const Mask& coverage)
{
    for (int y = 0; y < image.rows; ++y)
    {
        for (int x = 0; x < image.cols; ++x)
        {
            // Clamping lets callers add up noise and masks freely. Where nothing is covered the
            // pixel stays as it was.
            if (const float share = std::clamp(coverage(y, x), 0.F, 1.F); share > 0)
            {
                image(y, x) = image(y, x) * (1 - share) + above(y, x) * share;
            }
        }
    }
}

void GroundPainter::blend(Colour colour, const Mask& coverage)
{
    blend(Material(canvas).plain(colour), coverage);
}

Mask GroundPainter::river(const std::vector<RiverPoint>& points) const
{
    std::vector<Point> middle;
    std::vector<Point> widths;
    for (const RiverPoint& point : points)
    {
        middle.push_back({point.x, point.y});
        widths.push_back({point.width, 0});
    }
    const std::vector<Point> line = terrain::smoothLine(middle, 40);
    // Widths pass through the same smoothing as the places, disguised as points with y 0, so that
    // both lists have matching entries and one index serves for both.
    const std::vector<Point> wide40 = terrain::smoothLine(widths, 40);
    return canvas.drawMask(
        [&](cairo_t* context)
        {
            for (std::size_t i = 0; i < line.size(); ++i)
            {
                // Seen at an angle, a river is less high than wide.
                cairo_save(context);
                cairo_translate(context, line[i].x, line[i].y);
                // A river 20 wide is stamped from ellipses with radii of 10 across and 7.2 down;
                // lying close together, they merge into one band.
                cairo_scale(context, wide40[i].x / 2, wide40[i].x * 0.36);
                cairo_arc(context, 0, 0, 1, 0, fullTurn);
                cairo_restore(context);
                cairo_fill(context);
            }
        });
}

Mask GroundPainter::along(const std::vector<Way>& ways, double room) const
{
    return canvas.drawMask(
        [&](cairo_t* context)
        {
            cairo_set_line_cap(context, CAIRO_LINE_CAP_ROUND);
            cairo_set_line_join(context, CAIRO_LINE_JOIN_ROUND);
            for (const Way& way : ways)
            {
                for (const Point point : terrain::smoothLine(way.points))
                {
                    // No move is needed: with an empty path the first line_to just sets the start.
                    // The stroke empties the path again, so that separate ways are not joined.
                    cairo_line_to(context, point.x, point.y);
                }
                // `room` is added on both sides: a way 10 wide with room 3 is drawn 16 wide.
                cairo_set_line_width(context, way.width + 2 * room);
                cairo_stroke(context);
            }
        });
}

Texture GroundPainter::surface(const std::string& kind, int seed, Colour tint)
{
    // Painted surfaces are kept by kind and seed. The tint is left out of the key and applied at
    // each call, so yards and river banks share one dirt in different tones.
    Texture& plain = surfaces[kind + std::to_string(seed)];
    if (plain.empty())
    {
        // Every pixel of the painted ground shows: the finer the map, the finer its grass and stones.
        plain = terrain::surface(Canvas(canvas.pixels.cols, canvas.pixels.rows, 1), kind, seed);
    }
    return terrain::tinted(plain, tint);
}

Canvas GroundPainter::result() const
{
    Canvas picture(canvas.width(), canvas.height(), canvas.scale);
    // Light and glitter can push colours above 1, so they are brought back to the range from 0 to
    // 1 here, on a copy; the painter's own image stays as it is.
    picture.paint(Texture(cv::max(cv::min(image, 1), 0)), Mask::ones(image.size()));
    return picture;
}

} // namespace art
