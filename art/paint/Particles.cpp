/*
 * Paints soft spots that make up fire, smoke and sparks. `puff` blends a spot straight into a
 * canvas, Light gathers spots in an open sum that `picture` turns into colours at the end, and
 * `cloud` melts balls into one field of heights and lights it as a whole. Places and radii are in
 * points, and pixels hold colours already multiplied by their coverage.
 */
#include "art/paint/Particles.h"

#include "art/paint/Material.h"

#include <algorithm>
#include <cmath>

namespace art::particles
{
namespace
{

/// The pixels that a spot of some radius can reach.
cv::Rect reach(cv::Size size, double scale, Point centre, double radius)
{
    const int left = static_cast<int>(std::floor((centre.x - radius) * scale));
    const int top = static_cast<int>(std::floor((centre.y - radius) * scale));
    // Two pixels more make up for rounding the start down: centre 10.5 and radius 3 at scale 1
    // give the pixels 7 to 14.
    const int side = static_cast<int>(std::ceil(radius * 2 * scale)) + 2;
    // A spot wholly outside the picture gives an empty area, and the loops over it do nothing.
    return cv::Rect(left, top, side, side) & cv::Rect({}, size);
}

/// Calls `visit(pixel, distance)` for every pixel within a radius; the distance is a share of it.
template<class Pixel, class Visit>
void forEachWithin(cv::Mat_<Pixel>& pixels, double scale, Point centre, double radius, const Visit& visit)
{
    const cv::Rect area = reach(pixels.size(), scale, centre, radius);
    for (int y = area.y; y < area.br().y; ++y)
    {
        for (int x = area.x; x < area.br().x; ++x)
        {
            const double distance =
                std::hypot((x + 0.5) / scale - centre.x, (y + 0.5) / scale - centre.y) / radius;
            if (distance < 1)
            {
                visit(pixels(y, x), distance);
            }
        }
    }
}

} // namespace

double chance(int particle, int property)
{
    // The fraction of a large sine looks random but depends on the arguments alone. Taking off the
    // floor keeps it from falling below 0 for negative values.
    const double value = std::sin(particle * 127.1 + property * 311.7) * 43758.5453;
    return value - std::floor(value);
}

void puff(Canvas& canvas, Point centre, double radius, Colour colour, double opacity)
{
    if (opacity <= 0.01 || radius <= 0.2)
    {
        return;
    }
    // At this distance the cover is down to exp(-5.3), about half a percent, so the cut shows no
    // edge.
    constexpr double widest = 2.2;
    forEachWithin(canvas.pixels, canvas.scale, centre, radius * widest,
                  [&](cv::Vec4f& pixel, double distance)
                  {
                      const double ownDistance = distance * widest;
                      const auto cover =
                          static_cast<float>(std::exp(-ownDistance * ownDistance * 1.1) * opacity);
                      // The fourth channel is blended like a colour of 1: a cover of 0.5 on an
                      // empty pixel leaves half the colour and a coverage of 0.5.
                      pixel =
                          pixel * (1 - cover) + cv::Vec4f(colour.red, colour.green, colour.blue, 1) * cover;
                  });
}

void Light::add(Point centre, double radius, Colour colour, double strength)
{
    constexpr double widest = 2.6;
    // Below the size of a pixel a spot keeps its light, not its size, or it would flicker as it moves.
    const double least = 0.6 / scale;
    // The light shrinks with the area: at half the least radius a quarter of it remains.
    const double share = radius < least ? radius * radius / (least * least) : 1;
    const cv::Vec3f light(colour.red, colour.green, colour.blue);
    forEachWithin(sum, scale, centre, std::max(radius, least) * widest,
                  [&](cv::Vec3f& pixel, double distance)
                  {
                      // Taking off the value at the rim lets the light end at 0 there.
                      const double fall =
                          std::exp(-std::pow(distance * widest, 2)) - std::exp(-widest * widest);
                      pixel += light * static_cast<float>(fall * strength * share);
                  });
}

void Light::addStreak(Point head, Point end, double radius, Colour colour, double strength)
{
    const double length = std::hypot(end.x - head.x, end.y - head.y);
    const int steps = std::max(1, static_cast<int>(length / std::max(radius * 0.7, 0.4 / scale)));
    for (int step = 0; step <= steps; ++step)
    {
        // Divided by one more than the steps, so the share stays below 1 and the last spot keeps
        // some strength. At full scale of detail 10 points with radius 2 give 7 steps, hence 8
        // spots with shares from 0 to 7/8.
        const double share = static_cast<double>(step) / (steps + 1);
        add({head.x + (end.x - head.x) * share, head.y + (end.y - head.y) * share},
            radius * (1 - share * 0.6), colour, strength * std::pow(1 - share, 1.6));
    }
}

Canvas Light::picture() const
{
    Canvas result(cv::Mat4f(sum.size(), cv::Vec4f::all(0)), scale);
    std::transform(sum.begin(), sum.end(), result.pixels.begin(),
                   [](const cv::Vec3f& light)
                   {
                       cv::Vec4f pixel;
                       for (int channel = 0; channel < 3; ++channel)
                       {
                           // Squeezes the open sum towards 1: 1 becomes 0.63 and 3 becomes 0.95.
                           // Strong light lifts the weaker channels as well, which turns it white.
                           pixel[channel] = 1 - std::exp(-light[channel]);
                       }
                       // With the brightest channel as coverage no colour exceeds it.
                       pixel[3] = std::max({pixel[0], pixel[1], pixel[2]});
                       return pixel;
                   });
    return result;
}

Canvas cloud(const Canvas& canvas, const std::vector<Billow>& billows, const Tones& tones)
{
    // Each billow is a ball with a ragged surface that travels along with it.
    constexpr int grain = 64;
    const cv::Size size = canvas.pixels.size();
    Mask heights(size, 0.F);
    Mask covers(size, 0.F);
    for (const Billow& billow : billows)
    {
        // The pattern has a small grid of its own, seeded by the kind, so it depends neither on
        // the place of the billow nor on its radius.
        const Mask ragged = noise({grain, grain}, grain / 3.0, grain / 3.0, 40 + billow.kind, 3);
        const cv::Rect area = reach(size, canvas.scale, billow.centre, billow.radius * 1.4);
        for (int y = area.y; y < area.br().y; ++y)
        {
            for (int x = area.x; x < area.br().x; ++x)
            {
                const double across = ((x + 0.5) / canvas.scale - billow.centre.x) / billow.radius;
                const double down = ((y + 0.5) / canvas.scale - billow.centre.y) / billow.radius;
                // Maps -1.4 to 1.4 radii onto the grid: the centre falls on 32, and the far edge,
                // which would give 64, is held at 63.
                const int column = std::clamp(static_cast<int>((across / 2.8 + 0.5) * grain), 0, grain - 1);
                const int row = std::clamp(static_cast<int>((down / 2.8 + 0.5) * grain), 0, grain - 1);
                const double depth = 1 - across * across - down * down + ragged(row, column) * 0.4;
                if (depth <= 0)
                {
                    continue;
                }
                const double cover = std::min(1.0, depth * 2.2) * billow.density;
                const double height = std::sqrt(depth) * billow.radius;
                // The highest ball wins, while covers combine like layers, two of 0.5 to 0.75.
                // Neither depends on the order of the billows.
                heights(y, x) = std::max(heights(y, x), static_cast<float>(height));
                covers(y, x) = static_cast<float>(1 - (1 - covers(y, x)) * (1 - cover));
            }
        }
    }
    blur(heights, 0.7 * canvas.scale, 0.7 * canvas.scale);
    // Halved, a light of 1 lands on the middle tone at 0.5.
    const Mask light = relief(heights, canvas.scale, 0.42, 0, 2) * 0.5;
    Canvas result(canvas.width(), canvas.height(), canvas.scale);
    result.paint(colourise(light, {{0.1F, tones.dark}, {0.5F, tones.middle}, {0.9F, tones.light}}), covers);
    return result;
}

} // namespace art::particles
