#include "server/world/Land.h"

#include "server/world/Camps.h"
#include "server/world/Terrain.h"

#include <algorithm>
#include <cstdlib>

std::map<int, practice::Residence> practice::residencesIn(World& world, int zone)
{
    std::map<int, Residence> residences;
    forEachCity(world,
                [&residences, zone](Lord& lord, City& city)
                {
                    if (zoneOf(lord.id) == zone)
                    {
                        residences[city.grid] = {&lord, &city};
                    }
                });
    return residences;
}

practice::Residence practice::residenceAt(World& world, int zone, int cell)
{
    const std::map<int, Residence> residences = residencesIn(world, zone);
    const auto residence = residences.find(cell);
    return residence == residences.end() ? Residence() : residence->second;
}

bool practice::isFree(const World& world, int zone, int cell)
{
    const auto standsThere = [cell](const City& city) { return city.grid == cell; };
    return isOnMap(cell) && campAt(zone, cell) == 0 &&
           std::ranges::none_of(world.lords,
                                [&](const auto& entry) {
                                    return zoneOf(entry.first) == zone &&
                                           std::ranges::any_of(entry.second.cities, standsThere);
                                });
}

int practice::freeCellNear(const World& world, int zone, int cell)
{
    constexpr int last = 999;
    const int middleX = std::clamp(cell / 1000, 1, last);
    const int middleY = std::clamp(cell % 1000, 1, last);
    for (int distance = 0; distance < last; ++distance)
    {
        for (int x = std::max(middleX - distance, 1); x <= std::min(middleX + distance, last); ++x)
        {
            const bool isEdge = std::abs(x - middleX) == distance;
            for (int y = middleY - distance; y <= middleY + distance;
                 y += isEdge || distance == 0 ? 1 : 2 * distance)
            {
                if (y >= 1 && y <= last && isPleasant(zone, cellAt(x, y)) &&
                    isFree(world, zone, cellAt(x, y)))
                {
                    return cellAt(x, y);
                }
            }
        }
    }
    return cell;
}

void practice::separateCities(World& world)
{
    std::set<std::pair<int, int>> taken;
    forEachCity(world,
                [&](const Lord& lord, City& city)
                {
                    const int zone = zoneOf(lord.id);
                    if (!taken.insert({zone, city.grid}).second)
                    {
                        city.grid = freeCellNear(world, zone, city.grid);
                        taken.insert({zone, city.grid});
                        announce(world, lord, {Change::city});
                    }
                });
}
