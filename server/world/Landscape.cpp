#include "server/world/Landscape.h"

#include "server/world/Cells.h"
#include "server/world/Fate.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

/// Each is an own matter of luck at the same place.
enum Matter
{
    summit,
    growth,
    copse
};

/// Both begin their own row of pictures, and the digits of the crossings follow.
constexpr int woods = 40000;
constexpr int mountains = 80000;

/// The number of a crossing is that of the cell below it and to its right.
constexpr std::array crossingsOfCell{cellAt(0, 0), cellAt(1, 0), cellAt(0, 1), cellAt(1, 1)};

bool isWet(Terrain terrain)
{
    return terrain == Terrain::brook || terrain == Terrain::pond || terrain == Terrain::bog;
}

} // namespace

int Landscape::pictureOf(int cell)
{
    constexpr int versionsOfMeadow = 12;
    constexpr int versionsOfBrook = 3;
    constexpr int version = 10;
    const Terrain here = terrain(cell);
    const int plain = static_cast<int>(here);
    Fate fate{cell, zone};
    if (here == Terrain::brook)
    {
        return plain + version * fate.pick(0, versionsOfBrook - 1);
    }
    if (here == Terrain::pond) // A brook leaves it to the right, comes from the left, or is far away.
    {
        const bool isSpring = terrain(cell + cellAt(1, 0)) == Terrain::brook;
        return plain + version * (isSpring ? 1 : terrain(cell - cellAt(1, 0)) == Terrain::brook ? 2 : 0);
    }
    if (here == Terrain::bog)
    {
        return plain;
    }
    if (const int number = numberOf(cell, &Landscape::mountainAt); number > 0)
    {
        return mountains + number;
    }
    if (const int number = numberOf(cell, &Landscape::woodAt); number > 0)
    {
        return woods + number;
    }
    return static_cast<int>(Terrain::meadow) + version * fate.pick(0, versionsOfMeadow - 1);
}

int Landscape::numberOf(int cell, int (Landscape::*kindAt)(int crossing))
{
    int number = 0;
    for (const int crossing : crossingsOfCell)
    {
        number = number * 10 + (this->*kindAt)(cell + crossing);
    }
    return number;
}

/// One of three mountains, never the same side by side. In every cell only the two highest crossings bear
/// one, or they would stand in rows.
int Landscape::mountainAt(int crossing)
{
    const int height = heightAt(crossing);
    const auto isHidden = [&](int cell)
    {
        return std::ranges::count_if(crossingsOfCell,
                                     [&](int other) { return heightAt(cell + other) > height; }) > 1;
    };
    const bool isBare = height == 0 || std::ranges::any_of(crossingsOfCell, [&](int other)
                                                           { return isHidden(crossing - other); });
    constexpr int kinds = 3;
    const int column = crossing / cellAt(1, 0);
    const int row = crossing % cellAt(1, 0);
    return isBare ? 0 : (column + Fate{zone, row, summit}.pick(1, kinds)) % kinds + 1;
}

int Landscape::heightAt(int crossing)
{
    const auto [known, isNew] = heights.try_emplace(crossing, 0);
    const Terrain here = terrain(crossing);
    if (isNew && (here == Terrain::hills || here == Terrain::mountains) && isOpen(crossing))
    {
        constexpr int highest = 100000;
        known->second = Fate{zone, crossing}.pick(1, highest) + (here == Terrain::mountains ? highest : 0);
    }
    return known->second;
}

/// 1 for leaves, 2 for pines. There are some of the others in every wood, and clearings, and here and there
/// trees in the meadows. No cell shows both woods and mountains.
int Landscape::woodAt(int crossing)
{
    Fate fate{zone, crossing, growth};
    const Terrain here = terrain(crossing);
    const bool isWood = here == Terrain::birches || here == Terrain::pines;
    const bool isCopse = here == Terrain::meadow && Fate{zone, crossing, copse}.pick(1, 12) == 1;
    const int luck = fate.pick(1, 10);
    if (!(isWood && luck > 1) && !isCopse)
    {
        return 0;
    }
    for (const int x : {-1, 0, 1})
    {
        for (const int y : {-1, 0, 1})
        {
            if (mountainAt(crossing + cellAt(x, y)) > 0)
            {
                return 0;
            }
        }
    }
    const bool hasPines = isWood ? (here == Terrain::pines) == (luck > 3) : luck > 5;
    return !isOpen(crossing) ? 0 : hasPines ? 2 : 1;
}

bool Landscape::isOpen(int crossing)
{
    return std::ranges::all_of(crossingsOfCell,
                               [&](int other)
                               {
                                   const int cell = crossing - other;
                                   return isOnMap(cell) && !isInhabited(cell) && !isWet(terrain(cell));
                               });
}

Terrain Landscape::terrain(int cell)
{
    const auto known = terrains.find(cell);
    return known != terrains.end() ? known->second
                                   : terrains.emplace(cell, terrainAt(zone, cell)).first->second;
}

} // namespace practice
