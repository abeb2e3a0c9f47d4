/*
 * Small game pictures of units and buildings are prepared for display at larger sizes. `building`
 * runs a whole chain: it loads a picture, strips the shadow, retiles certain roofs, fits the
 * result into a box, then cleans the edge, sharpens and grades. `recoloured`, `enlarged` and
 * `withoutGaps` are separate steps for callers to combine. The public functions leave their input
 * unchanged and return a new canvas. Colours are multiplied with alpha, so tests on absolute
 * brightness first divide by alpha or scale their limit with it.
 */
#include "art/paint/Figures.h"

#include "art/paint/Sources.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <string_view>

namespace art::figures
{
namespace
{

/// How different two pixels are to the eye.
float difference(const cv::Vec4f& one, const cv::Vec4f& other)
{
    float sum = 0;
    for (int channel = 0; channel < 4; ++channel)
    {
        sum += std::abs(one[channel] - other[channel]);
    }
    return sum;
}

/// Doubles the size and rounds the steps of slanting edges.
cv::Mat4f doubled(const cv::Mat4f& picture)
{
    // The limit applies to the sum over four channels: 10 levels of 255 in each make 40 and still
    // count as alike, while 13 in each make 52 and do not.
    constexpr float tolerance = 48.F / 255;
    const auto alike = [](const cv::Vec4f& one, const cv::Vec4f& other)
    { return difference(one, other) < tolerance; };
    // Outside the picture the nearest border pixel is repeated. The explicit return type avoids
    // copying a pixel on each call.
    const auto at = [&](int y, int x) -> const cv::Vec4f&
    { return picture(std::clamp(y, 0, picture.rows - 1), std::clamp(x, 0, picture.cols - 1)); };

    cv::Mat4f result(picture.rows * 2, picture.cols * 2);
    for (int y = 0; y < picture.rows; ++y)
    {
        for (int x = 0; x < picture.cols; ++x)
        {
            const cv::Vec4f& middle = picture(y, x);
            const cv::Vec4f& up = at(y - 1, x);
            const cv::Vec4f& right = at(y, x + 1);
            const cv::Vec4f& left = at(y, x - 1);
            const cv::Vec4f& down = at(y + 1, x);
            // A corner takes its neighbours' colour only if the two that meet there agree and each
            // differs from the neighbour opposite the other. With left and up red, and right and
            // down blue, the upper left quarter turns red and the lower right blue. Along a
            // straight edge no corner qualifies, so it stays sharp.
            const bool upLeft = alike(left, up) && !alike(left, down) && !alike(up, right);
            const bool upRight = alike(up, right) && !alike(up, left) && !alike(right, down);
            const bool downLeft = alike(down, left) && !alike(down, right) && !alike(left, up);
            const bool downRight = alike(right, down) && !alike(right, up) && !alike(down, left);
            result(2 * y, 2 * x) = upLeft ? up : middle;
            result(2 * y, 2 * x + 1) = upRight ? right : middle;
            result(2 * y + 1, 2 * x) = downLeft ? left : middle;
            result(2 * y + 1, 2 * x + 1) = downRight ? down : middle;
        }
    }
    return result;
}

/// Houses come with the same red or grey roofs. Tiles of their own tell those apart that look alike.
struct Roof
{
    std::string_view building;
    Colour tiles;
};
// The names must equal the one passed to `building`; buildings not listed keep their roofs.
constexpr std::array roofs{
    Roof{"militarysites/empire/outpost", Colour(0x46648F)},
    Roof{"productionsites/empire/foresters_house", Colour(0xB08C54)},
    Roof{"productionsites/empire/sawmill", Colour(0x7C5034)},
    Roof{"productionsites/empire/stonemasons_house", Colour(0x4A7C64)},
    Roof{"productionsites/empire/weaponsmithy", Colour(0x626A7C)},
    Roof{"trainingsites/empire/trainingcamp", Colour(0x96503C)},
};

/// Gives red and grey tiles another colour in the same light and shade.
void retile(Canvas& building, Colour tiles)
{
    // The channel level at which a tile gets exactly its new colour: red at 0.49 gives the tile
    // colour itself, and 0.245 gives half of it.
    constexpr float brightnessOfRed = 0.49F;
    constexpr float brightnessOfGrey = 0.38F;
    for (cv::Vec4f& pixel : building.pixels)
    {
        const auto [red, green, blue] = std::array{pixel[0], pixel[1], pixel[2]};
        // These are ratios between channels, so they hold at any alpha. Red 0.5, green 0.3 and
        // blue 0.28 pass as red tiles.
        const bool isRed = red > green * 1.4F && green > red * 0.2F && blue > green * 0.85F;
        const bool isGrey = blue > red * 1.12F && blue > green;
        if (isRed || isGrey)
        {
            const Colour lit = tiles * (isRed ? red / brightnessOfRed : blue / brightnessOfGrey);
            pixel = {lit.red, lit.green, lit.blue, pixel[3]};
        }
    }
}

} // namespace

Canvas recoloured(const Canvas& unit, const Tones& tones)
{
    // Halving the dark end and moving the light end towards white widens the contrast beyond that
    // of the plain tones.
    const Ramp ramp{
        {0, tones.dark * 0.5F}, {0.5F, tones.middle}, {1, mix(tones.light, colours::white, 0.5F)}};
    Canvas result(unit.pixels.clone(), unit.scale);
    for (cv::Vec4f& pixel : result.pixels)
    {
        // Skips transparent pixels, which would lead to a division by zero below.
        if (pixel[3] <= 0)
        {
            continue;
        }
        const float red = pixel[0] / pixel[3] * 255;
        const float green = pixel[1] / pixel[3] * 255;
        const float blue = pixel[2] / pixel[3] * 255;
        // Accepts shades whose blue lies near 47 percent of the way from green to red. Red 200,
        // green 60 and blue 126 pass, since 60 + 140 * 0.47 is 125.8. The added constants keep
        // nearly grey dark pixels out.
        const bool isMagenta = red > green * 1.25F + 8 && blue > green * 1.02F + 4 && red > blue &&
                               std::abs(blue - (green + (red - green) * 0.47F)) < (red - green) * 0.3F + 6;
        if (isMagenta)
        {
            // The pixel's brightness picks the place on the ramp, so light and shade survive: red
            // 200 and green 60 give 137 / 255, about 0.54. The colour is then multiplied with
            // alpha again.
            const Colour colour = ramp.at((red * 0.55F + green * 0.45F) / 255) * pixel[3];
            pixel = {colour.red, colour.green, colour.blue, pixel[3]};
        }
    }
    return result;
}

Canvas enlarged(const Canvas& unit, double height, double scale)
{
    // Two doublings make four times the size, and the unit's own scale is dropped. A unit of 20 by
    // 30 pixels becomes 80 by 120; at height 50 and scale 3 it ends at 100 by 150 pixels.
    const Canvas large(doubled(doubled(unit.pixels)), scale);
    return large.resized(large.width() * height / large.height(), height);
}

Canvas withoutShadow(const Canvas& building, int smallestSpeck)
{
    Canvas result(building.pixels.clone(), building.scale);
    const cv::Mat solid = building.alpha() >= 250.F / 255;
    cv::Mat nearSolid;
    // Marks everything within two pixels of a solid one, so the building's soft outline can be
    // told from a shadow further out.
    cv::dilate(solid, nearSolid, cv::Mat::ones(5, 5, CV_8U));
    for (int y = 0; y < result.pixels.rows; ++y)
    {
        for (int x = 0; x < result.pixels.cols; ++x)
        {
            cv::Vec4f& pixel = result.pixels(y, x);
            const bool isDark = std::max({pixel[0], pixel[1], pixel[2]}) < pixel[3] * 46 / 255;
            // Solid pixels always stay, however dark. Translucent ones go if they are dark or far
            // from anything solid.
            if (pixel[3] < 250.F / 255 && (isDark || nearSolid.at<uchar>(y, x) == 0))
            {
                pixel = cv::Vec4f::all(0);
            }
        }
    }

    cv::Mat labels;
    cv::Mat sizes;
    cv::Mat centres;
    // Must come after the shadow is removed, as a shadow could join loose specks to the building.
    cv::connectedComponentsWithStats(result.alpha() > 0, labels, sizes, centres);
    for (int y = 0; y < labels.rows; ++y)
    {
        for (int x = 0; x < labels.cols; ++x)
        {
            // Label 0 is the background, which is already transparent, so clearing it would change
            // nothing.
            if (sizes.at<int>(labels.at<int>(y, x), cv::CC_STAT_AREA) < smallestSpeck)
            {
                result.pixels(y, x) = cv::Vec4f::all(0);
            }
        }
    }
    return result.trimmed();
}

Canvas withCleanEdge(const Canvas& building)
{
    Canvas result(building.pixels.clone(), building.scale);
    for (cv::Vec4f& pixel : result.pixels)
    {
        // Stretches alpha so that 48 of 255 becomes 0 and 231 becomes 1; 140 ends at about 0.5.
        const float alpha = std::clamp((pixel[3] * 255 - 48) / (255 - 72), 0.F, 1.F);
        // Scaling the whole pixel keeps its colours in proportion to the new alpha. The division
        // happens only where the new alpha is at least 40 / 255, so the old one cannot be 0.
        pixel = alpha < 40.F / 255 ? cv::Vec4f::all(0) : pixel * (alpha / pixel[3]);
    }
    return result;
}

Canvas building(const std::string& name, double width, double height, double scale)
{
    Canvas picture = withoutShadow(sources::widelands("tribes/buildings/" + name + "/idle_4"));
    // Has to be set before `fitted`, which turns the box into pixels with it.
    picture.scale = scale;
    if (const auto* const roof = std::ranges::find(roofs, name, &Roof::building); roof != roofs.end())
    {
        // Done before resizing, while tile pixels are not yet mixed with their neighbours.
        retile(picture, roof->tiles);
    }
    // Resizing softens the outline, so the edge is cleaned after it. Sharpening and grading leave
    // alpha as it is.
    return withCleanEdge(picture.fitted(width, height))
        .sharpened(0.35)
        .graded(1.08, 1.06, 1.05, Colour(1.03F, 1, 0.96F));
}

Canvas withoutGaps(const Canvas& building, Colour colour)
{
    // What the outside cannot reach is a gap.
    cv::Mat empty;
    // The added ring of empty pixels joins all sides, so a fill from the corner gets round a
    // building that touches the border.
    cv::copyMakeBorder(building.alpha() < 0.5F, empty, 1, 1, 1, 1, cv::BORDER_CONSTANT, cv::Scalar(255));
    // Clears the outside, leaving 255 only in enclosed gaps. The fill spreads through sides, not
    // corners, so an opening that is only diagonal still counts as closed.
    cv::floodFill(empty, cv::Point(0, 0), cv::Scalar(0));
    Canvas ground(building.width(), building.height(), building.scale);
    Mask gaps;
    empty(cv::Rect(1, 1, building.pixels.cols, building.pixels.rows)).convertTo(gaps, CV_32F, 1.0 / 255);
    // Widens the gaps by one pixel so the colour also lies beneath their soft edges, where the
    // building drawn on top is partly transparent.
    cv::dilate(gaps, gaps, cv::Mat::ones(3, 3, CV_8U));
    ground.paint(colour, gaps);
    ground.draw(building, 0, 0);
    return ground;
}

} // namespace art::figures
