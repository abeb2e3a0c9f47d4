/*
 * Makes two pictures for a cell: a grass tile that joins itself on all four sides, and shrubs
 * along chosen borders. The tile is painted once for each scale and kept in a table behind a
 * mutex, while the shrubs are painted anew at each call. Both take their size from cellWidth and
 * cellHeight, so the shrubs fit over the grass.
 */
#include "art/recipes/world/CellGround.h"

#include "art/paint/Figures.h"
#include "art/recipes/world/Landscape.h"

#include <opencv2/core.hpp>

#include <algorithm>
#include <cmath>
#include <mutex>

namespace art
{
namespace
{

/// Grass whose right edge continues at its left one and whose foot at its top.
Texture wrappedGrass(double scale)
{
    constexpr double overlap = 34;
    // Twice as fine as it was painted, to look far away.
    const Canvas larger((cellWidth + overlap) * scale, (cellHeight + overlap) * scale, 1);
    Texture grass = terrain::surface(larger, "green", 3) * 0.5 + terrain::surface(larger, "semidry", 8) * 0.5;
    grass = terrain::tinted(grass, Colour(1.13F, 1.17F, 0.92F));
    const int width = static_cast<int>(std::lround(cellWidth * scale));
    const int height = static_cast<int>(std::lround(cellHeight * scale));
    const int seamX = grass.cols - width;
    const int seamY = grass.rows - height;
    Texture wide = grass(cv::Rect(0, 0, width, grass.rows)).clone();
    for (int x = 0; x < seamX; ++x)
    {
        const double share = static_cast<double>(x) / seamX;
        // Column 0 becomes the one that followed the last column, and at seamX the grass is itself
        // again. The rows are then blended from wide, which already wraps sideways, so the corners
        // fit too.
        wide.col(x) = grass.col(width + x) * (1 - share) + grass.col(x) * share;
    }
    Texture tile = wide(cv::Rect(0, 0, width, height)).clone();
    for (int y = 0; y < seamY; ++y)
    {
        const double share = static_cast<double>(y) / seamY;
        tile.row(y) = wide.row(height + y) * (1 - share) + wide.row(y) * share;
    }
    // Large light and dark spots would show as a pattern on the map.
    cv::Mat around;
    // With copies of the tile around it, the blur matches across the edges and brings back no
    // seam.
    cv::copyMakeBorder(tile, around, height, height, width, width, cv::BORDER_WRAP);
    blur(around, 9 * scale, 9 * scale);
    const Texture slow = around(cv::Rect(width, height, width, height)).clone();
    const cv::Scalar mean = cv::mean(tile);
    // Adding the mean makes up for the brightness that slow takes away.
    return tile - slow * 0.8 + cv::Scalar(mean[0] * 0.8, mean[1] * 0.8, mean[2] * 0.8);
}

} // namespace

const Texture& cellGrass(double scale)
{
    static std::mutex mutex;
    static std::map<double, Texture> tiles;
    // Held while a tile is painted, so a second thread waits for it. The returned reference stays
    // valid afterwards, as a std::map does not move its entries.
    const std::scoped_lock lock(mutex);
    Texture& tile = tiles[scale];
    if (tile.empty())
    {
        tile = cv::max(cv::min(wrappedGrass(scale), 1), 0);
    }
    return tile;
}

Canvas cellShrubs(double scale, int seed, unsigned sides)
{
    constexpr int mostOnASide = 3;
    constexpr double reach = 16; ///< How far from the border they may stand.
    cv::RNG random(static_cast<std::uint64_t>(seed) * 7919 + 1);
    Scenery shrubs(1);
    for (unsigned side = 0; side < 4; ++side)
    {
        const int count = random.uniform(0, mostOnASide + 1);
        for (int shrub = 0; shrub < count; ++shrub)
        {
            const Canvas tree =
                landscape::tree("leaves", random.uniform(0, 8), random.uniform(0.6, 0.95), scale);
            const double along = random.uniform(0.0, 1.0);
            const double inwards = random.uniform(0.0, reach);
            const bool isBeside = side % 2 != 0;
            const bool isFar = side == 1 || side == 2;
            const Point foot = isBeside ? Point{isFar ? cellWidth - inwards : inwards, along * cellHeight}
                                        : Point{along * cellWidth, isFar ? cellHeight - inwards : inwards};
            // Asked only after the random numbers are drawn, so a side keeps its shrubs whichever
            // others are wanted. Bits 0 to 3 are top, right, bottom and left: 5 means top and
            // bottom.
            if ((sides >> side & 1U) != 0)
            {
                // Keeps the whole shrub inside the picture: one 20 high with its foot at y 5 moves
                // down to 21.
                shrubs.add(tree,
                           {std::clamp(foot.x, tree.width() / 2 + 1, cellWidth - tree.width() / 2 - 1),
                            std::clamp(foot.y, tree.height() + 1, cellHeight - 1)},
                           0);
            }
        }
    }
    Canvas picture(cellWidth, cellHeight, scale);
    shrubs.drawOn(picture);
    return picture;
}

} // namespace art
