/*
 * Works out the colour of a cliff pixel by pixel. The constructor lays out the pillars and
 * prepares noise masks as large as the canvas; `at` then only reads them, so its column and row
 * must lie within that canvas.
 */
#include "art/recipes/land/RockFace.h"

#include "art/paint/Material.h"

#include <algorithm>
#include <cmath>

namespace art
{

RockFace::RockFace(const Canvas& canvas, int seed) : scale(canvas.scale)
{
    cv::RNG random(static_cast<std::uint64_t>(seed));
    constexpr double margin = 60;
    // Pillars start and end 60 outside the canvas, since `at` bends x sideways and still needs a
    // neighbour on both sides.
    for (double left = -margin; left < canvas.width() + margin; left += random.uniform(11.0, 34.0))
    {
        pillars.push_back({left, random.uniform(22.0, 52.0), random.uniform(0.0, 50.0)});
    }
    for (int i = 0; i < 997; ++i)
    {
        tones.push_back(random.uniform(-0.11, 0.11));
    }
    const Material material(canvas);
    bend = material.bumps(46, seed + 1, 2);
    crumble = material.bumps(9, seed + 4, 2);
    moss = material.bumps(16, seed + 8, 2);
    // Cracks and edges as fine as the map shows them.
    grain = relief(material.bumps(7, seed + 9, 4) + crumble * 0.6, scale, 0.5, 0.55, 1.5);
}

cv::Vec3f RockFace::at(int column, int row, double below, double down) const
{
    const double x = (column + 0.5) / scale + 7 * bend(row, column) + 1.6 * crumble(row, column);
    const auto after = std::ranges::upper_bound(pillars, x, {}, &Pillar::left);
    // Keeps one pillar before `next` and makes `next` a real one, even for an x beyond the ends.
    const auto next = std::clamp(after, pillars.begin() + 1, pillars.end() - 1);
    const Pillar& pillar = *std::prev(next);
    const double across = std::clamp((x - pillar.left) / (next->left - pillar.left), 0.0, 1.0);

    // Whole numbers are ledges. With 30 below the edge, a shift of 10 and ledges 25 apart, the
    // level is 1.6: 15 under one ledge, 10 above the next.
    const double level = (below + pillar.shift + 3 * crumble(row, column)) / pillar.ledgeHeight;
    const double underLedge = (level - std::floor(level)) * pillar.ledgeHeight;
    const double aboveNext = pillar.ledgeHeight - underLedge;
    // The same for a whole block between two ledges, so each block has one tone.
    const auto stone = static_cast<std::size_t>(next - pillars.begin()) * 41 +
                       static_cast<std::size_t>(std::max(0.0, level)) * 7;
    const double light =
        std::clamp(1.12 - 0.5 * std::pow(across, 1.3) + tones[stone % tones.size()] +
                       0.34 * std::exp(-underLedge / 2.4) - 0.34 * std::exp(-aboveNext / 3.2) -
                       0.22 * std::exp(-across * 9) - 0.26 * down,
                   0.2, 1.5);

    constexpr double mossyHeight = 7;
    const double damp = (moss(row, column) + 1.1 * std::exp(-underLedge / 5) - 0.3) / 0.8;
    const double green = underLedge < mossyHeight ? 0.55 * std::clamp(damp, 0.0, 1.0) : 0;
    const cv::Vec3f rock = cv::Vec3f(0.64F, 0.575F, 0.47F) * grain(row, column);
    return (rock * static_cast<float>(1 - green) +
            cv::Vec3f(0.36F, 0.42F, 0.16F) * static_cast<float>(green)) *
           static_cast<float>(light);
}

} // namespace art
