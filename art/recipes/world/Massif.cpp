/*
 * Turns a list of peaks into a height field, wears it down with simulated rain and paints it as
 * seen obliquely from above. Data flows from raise through wear to seen, which works on an
 * enlarged copy. raise has to come first: on flat ground a drop stops at once, and colouring
 * divides by the highest point. Heights count in pixels like the grid, so whatever changes the
 * scale must change them too. Noise and rain both start from the seed, so equal input gives equal
 * land.
 */
#include "art/recipes/world/Massif.h"

#include "art/paint/Material.h"
#include "art/paint/Terrain.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

namespace art
{

/// What lies on gentle slopes, on steep ones, and above the snow line; each from shade to sun.
struct Massif::Cover
{
    std::string_view name;
    Ramp meadow;
    Ramp rock;
    /// Where it begins, as a share of the highest summit.
    double snowLine;
};

namespace
{

/// How much the view from above shortens the ground.
constexpr double tilt = 0.6;

// The table is built on the first call and lives as long as the program, so the reference stays
// valid. An unknown name throws.
const Massif::Cover& coverNamed(std::string_view name)
{
    const Ramp grass{{0, Colour(0x26400E)}, {0.5F, Colour(0x55801A)}, {1, Colour(0x9CB848)}};
    const Ramp granite{
        {0, Colour(0x262E40)}, {0.35F, Colour(0x5A5E68)}, {0.7F, Colour(0x8C8678)}, {1, Colour(0xDCD0BA)}};
    constexpr double noSnow = 2;
    static const std::array covers{
        Massif::Cover{"green", grass, granite, noSnow},
        Massif::Cover{"grey", grass, granite, 0.56},
        Massif::Cover{"dry",
                      {{0, Colour(0x4A3A12)}, {0.5F, Colour(0x94802C)}, {1, Colour(0xD0BC60)}},
                      {{0, Colour(0x3A2A28)},
                       {0.4F, Colour(0x7C6450)},
                       {0.7F, Colour(0xB89C74)},
                       {1, Colour(0xF4E0B4)}},
                      noSnow},
        Massif::Cover{
            "snow", {{0, Colour(0x7088AC)}, {0.5F, Colour(0xC4D2E4)}, {1, Colour(0xFFFFFF)}}, granite, 0.12},
        Massif::Cover{"basalt",
                      {{0, Colour(0x1E1A1A)}, {0.5F, Colour(0x463C36)}, {1, Colour(0x7C6C5C)}},
                      {{0, Colour(0x181618)}, {0.5F, Colour(0x50443E)}, {1, Colour(0xA89078)}},
                      noSnow},
    };
    const auto cover = std::ranges::find(covers, name, &Massif::Cover::name);
    if (cover == covers.end())
    {
        throw std::runtime_error("no mountain is covered with " + std::string(name));
    }
    return *cover;
}

} // namespace

// The ground has more rows than the picture, because the view shortens it: 60 points at scale 2
// need 120 / 0.6 = 200 rows, which drawn brings back to 120 lines.
Massif::Massif(double pictureWidth, double pictureHeight, double pixelsPerPoint, int landSeed)
    : width(pictureWidth), height(pictureHeight), scale(pixelsPerPoint), seed(landSeed),
      land(Mask::zeros(static_cast<int>(std::lround(height * scale / tilt)),
                       static_cast<int>(std::lround(width * scale))))
{
}

void Massif::raise(const std::vector<Peak>& peaks)
{
    double usualRadius = 0;
    for (const Peak& peak : peaks)
    {
        usualRadius += peak.radius * scale / static_cast<double>(peaks.size());
    }
    const Mask bends = noise(land.size(), usualRadius, usualRadius, seed, 3);
    const Mask ridges = noise(land.size(), usualRadius * 0.6, usualRadius * 0.6, seed + 1, 4);
    for (int row = 0; row < land.rows; ++row)
    {
        for (int column = 0; column < land.cols; ++column)
        {
            double highest = 0;
            for (const Peak& peak : peaks)
            {
                const double distance =
                    std::hypot(column - peak.foot.x * scale, row - peak.foot.y * scale / tilt);
                const double near = 1 - distance / (peak.radius * scale) + 0.16 * bends(row, column);
                // Beyond the radius this is 0 and leaves highest as it was. The cube root below
                // favours the higher slope: 10 and 10 make 12.6, but 10 and 5 make 10.4.
                const double slope = std::clamp(near, 0.0, 1.0) * peak.height;
                // Two slopes meet in a soft valley.
                highest = std::cbrt(highest * highest * highest + slope * slope * slope);
            }
            // Crests run where the noise crosses zero and raise the land by a factor of 1.14; away
            // from them it sinks to 0.72. Being a factor, it leaves flat ground flat.
            const double ridge = 1 - std::min(1.0F, std::abs(ridges(row, column)) * 1.4F);
            land(row, column) = static_cast<float>(highest * (0.72 + 0.42 * ridge) * scale);
        }
    }
}

// Blends the four surrounding pixels, for the height as well as for its rise per pixel. It reads
// one column and one row further on, so x must be at least 0 and below cols - 1, and y likewise
// with rows; runDown keeps to that.
Massif::Slope Massif::slopeAt(float x, float y) const
{
    const int column = static_cast<int>(x);
    const int row = static_cast<int>(y);
    const float right = x - static_cast<float>(column);
    const float down = y - static_cast<float>(row);
    const float a = land(row, column);
    const float b = land(row, column + 1);
    const float c = land(row + 1, column);
    const float d = land(row + 1, column + 1);
    return {(a * (1 - right) + b * right) * (1 - down) + (c * (1 - right) + d * right) * down,
            (b - a) * (1 - down) + (d - c) * down, (c - a) * (1 - right) + (d - b) * right};
}

// Spreads the amount in square rings over 5 by 5 pixels: 0.12 + 8 * 0.08 + 16 * 0.015 = 1, so no
// earth is made or lost, except at the border or where the floor of 0 cuts in. A negative amount
// digs.
void Massif::heap(float x, float y, float amount)
{
    constexpr int reach = 2;
    constexpr std::array<float, 3> weights{0.12F, 0.08F, 0.015F};
    const int column = static_cast<int>(std::lround(x));
    const int row = static_cast<int>(std::lround(y));
    for (int dy = -reach; dy <= reach; ++dy)
    {
        for (int dx = -reach; dx <= reach; ++dx)
        {
            const int far = std::max(std::abs(dx), std::abs(dy));
            if (row + dy >= 0 && row + dy < land.rows && column + dx >= 0 && column + dx < land.cols)
            {
                float& here = land(row + dy, column + dx);
                here = std::max(0.0F, here + amount * weights.at(static_cast<std::size_t>(far)));
            }
        }
    }
}

// Follows one drop in steps of one pixel. It ends after 48 steps, on low ground, where no slope
// gives a direction, or at the border; the earth it still carries is then gone.
void Massif::runDown(cv::RNG& random)
{
    // Found by trying: rills as wide as a pixel or two, and no spikes.
    constexpr int longestWay = 48;
    constexpr float inertia = 0.12F;
    constexpr float strength = 2;
    constexpr float digging = 0.25F;
    constexpr float settling = 0.05F;

    const auto lastColumn = static_cast<float>(land.cols - 2);
    const auto lastRow = static_cast<float>(land.rows - 2);
    float x = random.uniform(1.0F, lastColumn);
    float y = random.uniform(1.0F, lastRow);
    Slope here = slopeAt(x, y);
    float right = 0;
    float down = 0;
    float speed = 1;
    float water = 1;
    float earth = 0;
    for (int step = 0; step < longestWay && here.height > 0.2F; ++step)
    {
        right = right * inertia - here.right * (1 - inertia);
        down = down * inertia - here.down * (1 - inertia);
        const float length = std::hypot(right, down);
        if (length < 1e-4F)
        {
            return;
        }
        right /= length;
        down /= length;
        const float nextX = x + right;
        const float nextY = y + down;
        if (nextX < 1 || nextY < 1 || nextX >= lastColumn || nextY >= lastRow)
        {
            return;
        }
        const Slope next = slopeAt(nextX, nextY);
        const float fall = here.height - next.height;
        const float carries = std::max(fall, 0.0F) * speed * water * strength;
        // Uphill, the drop fills the hollow behind it. Downhill, it sheds a little of any
        // overload, or else digs, at most half the fall, so that it doesn't cut below its next
        // place. A fall of 0.4 at speed 1 and water 1 carries 0.8; with 0.4 of earth aboard it
        // digs min(0.1, 0.2) = 0.1 and goes on with 0.5.
        const float left = fall < 0          ? std::min(-fall, earth) * 0.3F
                           : earth > carries ? (earth - carries) * settling
                                             : -std::min((carries - earth) * digging, fall / 2);
        heap(x, y, left);
        earth -= left;
        speed = std::sqrt(std::clamp(speed * speed + fall * 0.3F, 0.05F, 4.0F));
        water *= 0.97F;
        here = next;
        x = nextX;
        y = nextY;
    }
}

void Massif::wear(double dropsPerPixel)
{
    cv::RNG random(static_cast<std::uint64_t>(seed) * 7919 + 5);
    // Drops run one after another, because each follows the rills that earlier ones have dug.
    for (int drop = static_cast<int>(static_cast<double>(land.total()) * dropsPerPixel); drop > 0; --drop)
    {
        runDown(random);
    }
    blur(land, 0.9, 0.9);
}

Mask Massif::sunshine() const
{
    // The sun stands in the west, a little towards the viewer, so that no slope is black.
    const cv::Vec3f sun(-0.70F, 0.16F, 0.69F);
    Mask light(land.size());
    for (int row = 0; row < land.rows; ++row)
    {
        for (int column = 0; column < land.cols; ++column)
        {
            const int left = std::max(column - 1, 0);
            const int right = std::min(column + 1, land.cols - 1);
            const int above = std::max(row - 1, 0);
            const int below = std::min(row + 1, land.rows - 1);
            const cv::Vec3f normal =
                cv::normalize(cv::Vec3f((land(row, left) - land(row, right)) / 2,
                                        (land(above, column) - land(below, column)) / 2, 1));
            float open = 1;
            // Looks west along a ray that climbs 0.62 per pixel; land above it casts a soft
            // shadow. From height 10 the ray is at 22.4 after 20 pixels, and land of 24 there
            // leaves 1 - 1.6 / 3 = 0.47 of the light.
            for (int step = 2; step < 40 && column - step >= 0; step += 2)
            {
                const float ray = land(row, column) + static_cast<float>(step) * 0.62F;
                open = std::min(open, 1 - (land(row, column - step) - ray) / 3);
            }
            light(row, column) = std::max(0.0F, normal.dot(sun)) * std::clamp(open, 0.25F, 1.0F);
        }
    }
    return light;
}

Texture Massif::colours(const Cover& cover) const
{
    // A plain copy would share its pixels with land, and blur changes them in place.
    Mask around = land.clone();
    blur(around, 2.5 * scale, 2.5 * scale);
    Mask across;
    Mask along;
    // An eighth undoes the weights of the kernel, so that steep is the rise per pixel and 1 means
    // 45 degrees.
    cv::Sobel(land, across, CV_32F, 1, 0, 3, 0.125);
    cv::Sobel(land, along, CV_32F, 0, 1, 3, 0.125);
    Mask steep;
    cv::magnitude(across, along, steep);
    const Mask grain = noise(land.size(), 5 * scale, 5 * scale, seed + 7, 2);
    // Edges catch the light, gullies lie in the shade.
    const Mask light = cv::max(cv::min(sunshine() + (land - around) * (0.13 / scale), 1), 0);
    const Mask foot = 1 - smoothStep(1, 7, land / scale);
    // Without grain, a slope of 0.2 at 20 points gives 1.05 - 0.2 - 0.24 = 0.61, mostly meadow; a
    // slope of 1 gives -0.19, bare rock. The term foot keeps the lowest ground green even where it
    // is steep.
    const Mask green = smoothStep(0.25, 0.75, 1.05 - steep + grain * 0.25 + foot - land * (0.012 / scale));
    Texture picture = terrain::blended(colourise(light, cover.rock), colourise(light, cover.meadow), green);
    double highest = 0;
    cv::minMaxLoc(land, nullptr, &highest);
    const Ramp snow{{0, Colour(0x6A80A4)}, {0.5F, Colour(0xC0D0E4)}, {1, Colour(0xFFFFFF)}};
    // With a snow line of 0.56, level ground without grain starts to whiten at 0.49 of the highest
    // point and is white at 0.66; steep slopes need more height.
    const Mask white = smoothStep(-0.07, 0.1, land / highest - cover.snowLine + grain * 0.07 - steep * 0.1);
    return terrain::blended(picture, colourise(light, snow), white);
}

Canvas Massif::seen(std::string_view cover) const
{
    // Drawn twice as large, or ridges would end in stairs.
    Massif large = *this;
    // Heights are doubled along with the grid, or slopes would be half as steep. The copy shares
    // its pixels with this land until resize gives it a larger buffer, so this land stays
    // unchanged.
    cv::resize(land * 2, large.land, {}, 2, 2, cv::INTER_CUBIC);
    large.scale = scale * 2;
    return large.drawn(coverNamed(cover)).atScale(scale);
}

Canvas Massif::drawn(const Cover& cover) const
{
    const Texture picture = colours(cover);
    const Mask rough = noise(land.size(), 5 * scale, 5 * scale, seed + 9, 2);
    Canvas view(width, height, scale);
    for (int column = 0; column < std::min(land.cols, view.pixels.cols); ++column)
    {
        // From the front to the back: what is hidden by nearer slopes is never drawn.
        int hidden = view.pixels.rows;
        for (int row = land.rows - 1; row >= 0; --row)
        {
            const float up = land(row, column);
            const int top = std::max(0, static_cast<int>(row * tilt - up));
            const float solid = std::clamp(
                (up / static_cast<float>(scale) - 0.5F + rough(row, column) * 0.6F) / 2.2F, 0.0F, 1.0F);
            const cv::Vec3f& colour = picture(row, column);
            // Filling down to the last line taken closes the gaps that steep faces would leave; a
            // point behind a nearer slope has its top at or below hidden and paints nothing.
            for (int line = top; line < hidden; ++line)
            {
                view.pixels(line, column) = cv::Vec4f(colour[0], colour[1], colour[2], 1) * solid;
            }
            hidden = std::min(hidden, top);
        }
    }
    // On the land itself, grain would be drawn out into streaks wherever it is steep.
    view.shade(1 + noise(view.pixels.size(), 1.6 * scale, 1.2 * scale, seed + 10, 2) * 0.07);
    return view;
}

} // namespace art
