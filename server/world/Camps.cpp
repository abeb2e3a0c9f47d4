#include "server/world/Camps.h"

#include "server/world/Fate.h"
#include "server/world/Terrain.h"

#include <algorithm>
#include <array>
#include <initializer_list>

namespace practice
{

namespace
{

/// A set of kinds of terrain.
constexpr int on(std::initializer_list<Terrain> terrains)
{
    int set = 0;
    for (const Terrain terrain : terrains)
    {
        set |= 1 << static_cast<int>(terrain);
    }
    return set;
}

struct Camp
{
    std::string_view name;
    int terrains;
    int nearest; ///< In cells from the closest capital.
    int farthest;
};

constexpr int anywhere = 999;

/// By their levels from 1.
constexpr std::array<Camp, campLevels> camps{{
    {"Swamp", on({Terrain::bog, Terrain::birches, Terrain::meadow}), 0, 45},
    {"Hill", on({Terrain::hills}), 0, 60},
    {"Forest", on({Terrain::pines}), 0, 75},
    {"Cave", on({Terrain::hills, Terrain::mountains}), 0, 95},
    {"Valley", on({Terrain::mountains}), 0, 120},
    {"Ruins", on({Terrain::meadow}), 6, 140},
    {"Cenmetery", on({Terrain::meadow, Terrain::bog}), 25, anywhere},
    {"Maze", on({Terrain::meadow, Terrain::birches}), 40, anywhere},
    {"Volcano", on({Terrain::mountains}), 60, anywhere},
    {"Fortree", on({Terrain::birches, Terrain::pines}), 70, anywhere},
    {"Lake", on({Terrain::pond}), 80, anywhere},
    {"Waterfall", on({Terrain::hills, Terrain::mountains}), 95, anywhere},
    {"Oassis", on({Terrain::meadow}), 110, anywhere},
    {"Desert", on({Terrain::meadow}), 120, anywhere},
    {"Cliff", on({Terrain::hills, Terrain::mountains}), 130, anywhere},
}};

constexpr int squareOf(int number)
{
    return number * number;
}

/// The levels of camps that may stand there.
std::vector<int> levelsFor(int cell, Terrain terrain)
{
    int distance = squaredDistance(cell, capitals.front());
    for (const int capital : capitals)
    {
        distance = std::min(distance, squaredDistance(cell, capital));
    }
    std::vector<int> levels;
    for (int level = 1; level <= campLevels; ++level)
    {
        const Camp& camp = camps[level - 1];
        if ((camp.terrains & on({terrain})) != 0 && distance >= squareOf(camp.nearest) &&
            distance <= squareOf(camp.farthest))
        {
            levels.push_back(level);
        }
    }
    return levels;
}

struct Site
{
    int cell = 0;
    int level = 0; ///< 0: nobody lives in this part of the country.
};

/// The country is cut into squares, and each has room for one camp.
constexpr int squareWidth = 4;

/// Somewhere with a character of its own, or else on the meadow, where people leave them less room.
Site findSite(int zone, int column, int row)
{
    constexpr int cells = squareWidth * squareWidth;
    constexpr int step = 5; // Visits all of them in an order that follows no line.
    Fate fate{zone, column, row};
    const int first = fate.pick(0, cells - 1);
    const bool likesMeadows = fate.pick(0, 5) > 0;
    Site site;
    for (int i = 0; i < cells; ++i)
    {
        const int place = (first + i * step) % cells;
        const int cell =
            cellAt(column * squareWidth + place % squareWidth, row * squareWidth + place / squareWidth);
        const Terrain terrain = terrainAt(zone, cell);
        const bool isMeadow = terrain == Terrain::meadow;
        if (isMeadow && (!likesMeadows || site.level > 0))
        {
            continue;
        }
        const std::vector<int> levels = levelsFor(cell, terrain);
        if (!levels.empty())
        {
            site = {cell, levels[fate.pick(0, static_cast<int>(levels.size()) - 1)]};
            if (!isMeadow)
            {
                break;
            }
        }
    }
    return site;
}

} // namespace

std::map<int, int> campsIn(int zone, const Area& area)
{
    std::map<int, int> camps;
    for (int column = area.left / squareWidth; column <= area.right / squareWidth; ++column)
    {
        for (int row = area.top / squareWidth; row <= area.bottom / squareWidth; ++row)
        {
            const Site site = findSite(zone, column, row);
            if (site.level > 0 && isOnMap(site.cell) && area.contains(site.cell))
            {
                camps[site.cell] = site.level;
            }
        }
    }
    return camps;
}

int campAt(int zone, int cell)
{
    const std::map<int, int> camps = campsIn(zone, Area::around(cell, 0));
    return camps.empty() ? 0 : camps.begin()->second;
}

std::string_view campName(int level)
{
    return camps.at(level - 1).name;
}

} // namespace practice
