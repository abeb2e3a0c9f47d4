#include "art/recipes/world/CellGround.h"

#include "art/paint/Figures.h"
#include "art/recipes/world/Landscape.h"

#include <opencv2/core.hpp>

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
    cv::copyMakeBorder(tile, around, height, height, width, width, cv::BORDER_WRAP);
    blur(around, 9 * scale, 9 * scale);
    const Texture slow = around(cv::Rect(width, height, width, height)).clone();
    const cv::Scalar mean = cv::mean(tile);
    return tile - slow * 0.8 + cv::Scalar(mean[0] * 0.8, mean[1] * 0.8, mean[2] * 0.8);
}

/// Trees that stand across the borders of all cells, or grass would run between them in lines.
Canvas paintHedges(double scale, unsigned sides)
{
    struct Tree
    {
        const char* wood;
        std::size_t kind;
        Point foot;
        bool isBeside; ///< On a border between left and right.
    };
    static constexpr std::array trees{
        Tree{"leaves", 1, {20, 9}, false}, Tree{"leaves", 4, {29, 4}, false},
        Tree{"leaves", 7, {84, 8}, false}, Tree{"leaves", 0, {1, 46}, true},
        Tree{"leaves", 6, {-2, 50}, true},
    };
    constexpr std::array<unsigned, 2> ends{1, 4};
    constexpr std::array<unsigned, 2> flanks{8, 2};
    Scenery hedges(1);
    for (const Tree& tree : trees)
    {
        const Canvas grown = landscape::tree(tree.wood, tree.kind, 0.9, scale);
        for (const std::size_t far : {0, 1}) // Each is seen from both cells.
        {
            const double right = tree.isBeside ? far * cellWidth : 0;
            const double down = tree.isBeside ? 0 : far * cellHeight;
            if ((sides & (tree.isBeside ? flanks : ends).at(far)) != 0)
            {
                hedges.add(grown, {tree.foot.x + right, tree.foot.y + down}, 0);
            }
        }
    }
    Canvas picture(cellWidth, cellHeight, scale);
    hedges.drawOn(picture);
    return picture;
}

} // namespace

const Texture& cellGrass(double scale)
{
    static std::mutex mutex;
    static std::map<double, Texture> tiles;
    const std::scoped_lock lock(mutex);
    Texture& tile = tiles[scale];
    if (tile.empty())
    {
        tile = cv::max(cv::min(wrappedGrass(scale), 1), 0);
    }
    return tile;
}

const Canvas& cellHedges(double scale, unsigned sides)
{
    static std::mutex mutex;
    static std::map<std::pair<double, unsigned>, Canvas> pictures;
    const std::scoped_lock lock(mutex);
    const std::pair key(scale, sides & 15);
    const auto known = pictures.find(key);
    return known == pictures.end() ? pictures.emplace(key, paintHedges(scale, key.second)).first->second
                                   : known->second;
}

} // namespace art
