/*
 * Recolours parts of a painted person while light and folds stay. `apply` finds out how strongly
 * each pixel is meant, by its shade, its place and its alpha, and exchanges that share for a dyed
 * copy. The pixels hold colours already multiplied by alpha, so they are divided by it before any
 * colour is judged.
 */
#include "art/recipes/people/Dyes.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>

namespace art
{
namespace
{

/// Where a dye works: 1 inside its box but not in the face, with soft edges.
Mask within(const Canvas& canvas, Box box, const Shape& face)
{
    return smoothStep(
        -3, 3,
        canvas.measure(
            [&](double x, double y) {
                // The smallest distance decides: it is positive only inside all four sides and
                // outside the face. A point deep in the box but 2 inside the face gets -2 and is
                // hardly dyed.
                return std::min({x - box.x, box.right() - x, y - box.y, box.bottom() - y, -face(x, y)});
            }));
}

Mask coverageOf(const Shades& shades, const cv::Mat3f& hsv, const Mask& alpha)
{
    Mask coverage(hsv.size());
    const auto soft = [](double depth, double softness)
    { return std::clamp(depth / softness + 0.5, 0.0, 1.0); };
    std::transform(hsv.begin(), hsv.end(), coverage.begin(),
                   [&](const cv::Vec3f& pixel)
                   {
                       // The remainder takes the short way round the circle: hue 5 is 10 away from
                       // hue 355, not 350. A reach of 360 accepts every hue.
                       const double turn = std::abs(std::remainder(pixel[0] - shades.hue, 360));
                       return soft(shades.reach - turn, 8) * soft(pixel[1] - shades.leastSaturation, 0.08) *
                              soft(shades.mostSaturation - pixel[1], 0.08) *
                              soft(pixel[2] - shades.darkest, 0.08) * soft(shades.brightest - pixel[2], 0.08);
                   });
    // Lights, folds and outlines of the same cloth are often too pale or too dark to be recognised.
    coverage = cv::max(coverage, 1 - alpha);
    // Closing fills gaps narrower than about 7 pixels. The empty ground counts as covered until
    // here, so outlines between cloth and ground are filled too; `apply` takes the ground out
    // again through alpha.
    cv::morphologyEx(coverage, coverage, cv::MORPH_CLOSE,
                     cv::getStructuringElement(cv::MORPH_ELLIPSE, {7, 7}));
    return coverage;
}

} // namespace

void apply(const Dye& dye, const Oval& face, Box head, Canvas& person)
{
    const Mask alpha = person.alpha();
    cv::Mat3f colours(person.pixels.size());
    std::transform(person.pixels.begin(), person.pixels.end(), colours.begin(),
                   [](const cv::Vec4f& pixel)
                   {
                       // The lower bound avoids a division by zero where nothing is painted.
                       const float share = std::max(pixel[3], 0.004F);
                       return cv::Vec3f{pixel[0], pixel[1], pixel[2]} / share;
                   });
    cv::Mat3f hsv;
    cv::cvtColor(colours, hsv, cv::COLOR_RGB2HSV);
    Mask light;
    cv::cvtColor(colours, light, cv::COLOR_RGB2GRAY);
    const double unit = head.width;
    const Box where{head.x + dye.where.x * unit, head.y + dye.where.y * unit, dye.where.width * unit,
                    dye.where.height * unit};
    const Shape skin = shapes::ellipse({head.x + face.centre.x * unit, head.y + face.centre.y * unit},
                                       face.radiusX * unit, face.radiusY * unit);
    const Mask coverage = coverageOf(dye.from, hsv, alpha).mul(within(person, where, skin)).mul(alpha);
    const double average = cv::sum(light.mul(coverage))[0] / std::max(1e-3, cv::sum(coverage)[0]);
    const Ramp ramp{{0, Colour(0, 0, 0)}, {0.4F, dye.to}, {1, mix(dye.to, colours::white, 0.75F)}};
    // Scaled so that the average light meets `to` at 0.4. With an average of 0.25, a fold of 0.125
    // moves to 0.2, between black and `to`, and a light of 0.5 to 0.8, towards white.
    const Texture dyed = colourise(light * (0.4 / average), ramp);
    // The outline of the person stays as soft as it was.
    Canvas layer(person.pixels.clone(), person.scale);
    layer.paint(dyed, Mask::ones(coverage.size()));
    layer.keep(coverage);
    // Coverage contains alpha already, but erasing needs the share of what is there. On an edge
    // with alpha 0.5 that is fully dyed, 0.5 / 0.5 removes everything and the layer brings 0.5
    // back.
    person.erase(coverage.mul(1 / cv::max(alpha, 0.004)));
    person.pixels += layer.pixels;
}

} // namespace art
