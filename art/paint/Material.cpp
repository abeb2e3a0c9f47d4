/*
 * Makes the surfaces that pictures are filled with. Random fields from `noise` become colours
 * through a ramp or light through `relief`, and the light is then laid over the colours. The
 * gradients feed plain functions of a pixel's place into the same ramps. Nothing is kept between
 * calls, so equal sizes, scales and seeds give equal pixels.
 */
#include "art/paint/Material.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace art
{
namespace
{

constexpr Colour darkWood{0x26170D};
constexpr Colour middleWood{0x4A2E1A};
constexpr Colour lightWood{0x704929};
constexpr Colour ironGrey{0x54565C};
constexpr Colour shadedParchment{0xC4A470};
constexpr Colour parchmentColour{0xE8D4A6};
constexpr Colour lightParchment{0xF6E9C8};

} // namespace

Mask noise(cv::Size size, double cellWidth, double cellHeight, int seed, int octaves)
{
    Mask sum = Mask::zeros(size);
    float strength = 1;
    float total = 0;
    for (int octave = 0; octave < octaves; ++octave)
    {
        const double wide = std::max(1.0, cellWidth / (1 << octave));
        const double high = std::max(1.0, cellHeight / (1 << octave));
        // Four cells to spare: `toGrid` moves a point on by one cell, and the cubic filter reads
        // one cell before it and two after.
        const cv::Size cells(static_cast<int>(size.width / wide) + 4,
                             static_cast<int>(size.height / high) + 4);
        // A generator of its own for each octave, so that a further octave leaves the grids of the
        // coarser ones as they were.
        cv::RNG random(static_cast<std::uint64_t>(seed) * 7919 + static_cast<std::uint64_t>(octave) * 104729 +
                       1);
        Mask grid(cells);
        // The pattern holds across scales as long as the number of cells does: 200 pixels in cells
        // of 20 and 400 in cells of 40 both give 14 columns. Cells held at 1 pixel break that.
        random.fill(grid, cv::RNG::NORMAL, 0, 1);
        Mask layer;
        const cv::Matx23d toGrid(1 / wide, 0, 1, 0, 1 / high, 1);
        cv::warpAffine(grid, layer, toGrid, size, cv::INTER_CUBIC | cv::WARP_INVERSE_MAP,
                       cv::BORDER_REPLICATE);
        sum += layer * strength;
        total += strength;
        strength *= 0.55F;
    }
    // A weighted mean; with three octaves the total is 1 + 0.55 + 0.3025. At least one octave is
    // needed, or this divides by 0.
    return sum / total;
}

Mask Material::bumps(double cellPoints, int seed, int octaves) const
{
    return noise(size, cellPoints * scale, cellPoints * scale, seed, octaves);
}

Texture Material::wood(int seed, double plankHeight) const
{
    // Cells far wider than high draw the grain out along the planks.
    const Mask fine = noise(size, 26 * scale, 0.75 * scale, seed, 2);
    const Mask broad = noise(size, 60 * scale, 2.4 * scale, seed + 1, 2);
    Mask values = 0.42 + fine * 0.15 + broad * 0.16;
    cv::RNG random(static_cast<std::uint64_t>(seed) + 17);
    float plankTone = 0;
    // No plank yet, so that the first row draws a tone too.
    int plank = -1;
    Mask seams(size, 1.F);
    for (int y = 0; y < size.height; ++y)
    {
        const double height = (y + 0.5) / scale;
        if (const int now = static_cast<int>(height / plankHeight); now != plank)
        {
            plank = now;
            plankTone = random.uniform(-0.07F, 0.07F);
        }
        values.row(y) += plankTone;
        const double below = height - plank * plankHeight;
        const double above = plankHeight - below;
        // A dark seam, a lit edge below it and a shaded foot, 0.8 points each. With planks of 46
        // points the row at 46.5 gets 0.36, that at 47 gets 1.22 and that at 91.5 gets 0.66.
        const double gap = below < 0.8 ? 0.36 : below < 1.6 ? 1.22 : above < 0.8 ? 0.66 : 1;
        seams.row(y) = gap;
    }
    const Texture grain = colourise(values, {{0, darkWood}, {0.5F, middleWood}, {1, lightWood}});
    return shaded(grain, seams);
}

Texture Material::iron(int seed) const
{
    const Mask light = relief(bumps(4, seed, 2), scale, 0.62, 0.5, 1.6);
    const Mask broad = bumps(17, seed + 1);
    Mask factors = light.mul(1 + broad * 0.07);
    return shaded(plain(ironGrey), factors);
}

Texture Material::parchment(int seed) const
{
    const Mask fibres = noise(size, 1.6 * scale, 0.6 * scale, seed + 2, 1);
    // The noise lies around 0, so the values lie around 0.64, close to the stop of the middle
    // colour at 0.6.
    const Mask values = 0.64 + bumps(40, seed) * 0.10 + bumps(10, seed + 1) * 0.05 + fibres * 0.03;
    return colourise(values, {{0, shadedParchment}, {0.6F, parchmentColour}, {1, lightParchment}});
}

Texture Material::leather(int seed) const
{
    // Relief and colour take different seeds, so the blotches do not follow the bumps.
    const Mask light = relief(bumps(2.2, seed, 2), scale, 0.22, 0.7, 1.35);
    const Texture hide =
        colourise(0.5 + bumps(60, seed + 1) * 0.2, {{0, Colour(0x24150D)}, {1, Colour(0x4E3020)}});
    return shaded(hide, light);
}

Texture Material::stone(int seed) const
{
    const Mask light = relief(bumps(5, seed, 4), scale, 0.5, 0.6, 1.45);
    const Texture rock =
        colourise(0.5 + bumps(24, seed + 1) * 0.2, {{0, Colour(0x5E5A54)}, {1, Colour(0x96908A)}});
    return shaded(rock, light);
}

Texture Material::plain(Colour colour) const
{
    return {size, cv::Vec3f(colour.red, colour.green, colour.blue)};
}

Texture Material::vertical(const Ramp& ramp) const
{
    Mask values(size);
    for (int y = 0; y < size.height; ++y)
    {
        values.row(y) = (y + 0.5) / size.height;
    }
    return colourise(values, ramp);
}

Texture Material::slanting(const Ramp& ramp) const
{
    Mask values(size);
    for (int y = 0; y < size.height; ++y)
    {
        for (int x = 0; x < size.width; ++x)
        {
            // The weights add up to 1 and height counts more: the upper right corner comes to
            // about 0.35, the lower left to about 0.65.
            values(y, x) = static_cast<float>(0.35 * (x + 0.5) / size.width + 0.65 * (y + 0.5) / size.height);
        }
    }
    return colourise(values, ramp);
}

Texture Material::radial(Point centre, double reach, const Ramp& ramp) const
{
    Mask values(size);
    for (int y = 0; y < size.height; ++y)
    {
        for (int x = 0; x < size.width; ++x)
        {
            values(y, x) = static_cast<float>(
                std::hypot((x + 0.5) / scale - centre.x, (y + 0.5) / scale - centre.y) / reach);
        }
    }
    return colourise(values, ramp);
}

Texture Material::named(const std::string& name, int seed, double plankHeight) const
{
    if (name == "wood")
    {
        return wood(seed, plankHeight);
    }
    if (name == "dark")
    {
        // A picture lower than 4000 points lies within a single plank, so no seam crosses it. The
        // caller's plank height is ignored.
        return wood(seed, 4000) * 0.55;
    }
    if (name == "iron")
    {
        return iron(seed) * 0.75;
    }
    if (name == "parchment")
    {
        return parchment(seed);
    }
    if (name == "leather")
    {
        return leather(seed);
    }
    if (name == "stone")
    {
        return stone(seed);
    }
    throw std::runtime_error("there is no material named '" + name + "'");
}

} // namespace art
