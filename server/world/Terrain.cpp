#include "server/world/Terrain.h"

#include "server/world/Fate.h"

#include <cstdlib>

namespace practice
{

namespace
{

/// What varies over the land, each by itself.
enum Layer
{
    ridges,
    highlands,
    woods,
    bends,
    water,
    roughness
};

constexpr int full = 1000;

/// Between 0 and `full`: passes smoothly from one crossing of a wide grid to the next.
int swell(int zone, Layer layer, int x, int y, int width)
{
    const auto crossing = [&](int right, int down) {
        return Fate{zone, layer, width, x / width + right, y / width + down}.pick(0, full);
    };
    const auto blend = [width](int from, int to, int way)
    {
        const int share = full * way * way * (3 * width - 2 * way) / (width * width * width);
        return from + (to - from) * share / full;
    };
    return blend(blend(crossing(0, 0), crossing(1, 0), x % width),
                 blend(crossing(0, 1), crossing(1, 1), x % width), y % width);
}

/// The same with bays and islands.
int country(int zone, Layer layer, int x, int y, int width)
{
    return (2 * swell(zone, layer, x, y, width) + swell(zone, layer, x, y, width / 2)) / 3;
}

/// Water lies in basins side by side, so that no two brooks touch.
Terrain waterAt(int zone, int x, int y)
{
    constexpr int width = 9;
    constexpr int height = 5;
    Fate fate{zone, water, x / width, y / height};
    const int row = fate.pick(1, height - 2);
    const int spring = fate.pick(0, 3);
    const int end = fate.pick(spring + 2, width - 2);
    const int kind = fate.pick(0, 7);
    const int column = x % width;
    const int distance = std::abs(y % height - row);
    if (kind < 2 && distance == 0 && column >= spring && column <= end) // A brook between two ponds.
    {
        return column == spring || column == end ? Terrain::pond : Terrain::brook;
    }
    if (const int away = distance + std::abs(column - end); kind == 2 && away <= 1) // A pond with some bog.
    {
        const bool isDry = Fate{zone, water, x, y}.pick(0, 1) == 0;
        return away == 0 ? Terrain::pond : isDry ? Terrain::meadow : Terrain::bog;
    }
    return Terrain::meadow;
}

} // namespace

Terrain terrainAt(int zone, int cell)
{
    constexpr int width = 6;
    if (const Terrain wet = waterAt(zone, cell / 1000, cell % 1000); wet != Terrain::meadow)
    {
        return wet;
    }
    const int rough = Fate{zone, roughness, cell}.pick(-50, 50); // No region has a straight border.
    // Nor does anything run along the grid.
    const int x = cell / 1000 + swell(zone, bends, cell % 1000, cell / 1000, 8) * width / full;
    const int y = cell % 1000 + swell(zone, bends, cell / 1000, cell % 1000, 6) * width / full;
    const int toRidge = std::abs(country(zone, ridges, x, y, 2 * width) - full / 2) + rough / 3;
    if (swell(zone, highlands, x, y, 3 * width) > 380 && toRidge < 75)
    {
        return toRidge < 28 ? Terrain::mountains : Terrain::hills;
    }
    const int wood = country(zone, woods, x, y, width) + rough;
    return wood > 610 ? Terrain::pines : wood > 540 ? Terrain::birches : Terrain::meadow;
}

bool isPleasant(int zone, int cell)
{
    const Terrain terrain = terrainAt(zone, cell);
    return terrain != Terrain::brook && terrain != Terrain::pond && terrain != Terrain::mountains;
}

} // namespace practice
