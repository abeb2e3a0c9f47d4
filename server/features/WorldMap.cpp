/*
 * Answers what the game asks about the map: the cells of a window, the main city of a lord and the
 * nearest camps. Cities come from residencesIn, while camps and the pictures of wild land are
 * worked out for the zone. View gathers these for one request and gives each cell one record, in
 * which a city wins over a camp and a camp over wild land; findCamps skips camps under cities for
 * the same reason.
 */
#include "server/features/WorldMap.h"

#include "net/ProtocolCode.h"
#include "server/features/NeighbourCities.h"
#include "server/features/Trophies.h"
#include "server/features/alliances/Alliance.h"
#include "server/world/Camps.h"
#include "server/world/Economy.h"
#include "server/world/Land.h"
#include "server/world/Landscape.h"

namespace practice
{

namespace
{

enum CellType
{
    wildLand = 0,
    lordsCity = 1,
    camp = 2
};

Record emptyCell(int cell, CellType type)
{
    // Built once and copied for each cell, as a window needs 169 of them.
    static const Record empty = Record::defaults("gridinfo");
    Record record = empty;
    record.set("id", cell).set("type", static_cast<int>(type));
    return record;
}

Record describeCamp(const World& world, int zone, int cell, int level)
{
    // The record has the same fields for all cells: for a camp nationid holds the level and coin
    // the bits of its trophies.
    return emptyCell(cell, camp).set("nationid", level).set("coin", trophiesAt(world, zone, cell, level));
}

Record describeCity(const World& world, const Residence& residence)
{
    constexpr int week = 7 * 24 * 3600;
    const Lord& lord = *residence.lord;
    City& city = *residence.city;
    if (isNeighbour(lord.id))
    {
        // recover may change a neighbour's city, so it runs before the figures are read.
        recover(world, city);
    }
    return emptyCell(city.grid, lordsCity)
        .set("data", city.id)
        .set("name", city.name)
        .set("ower", lord.id)
        .set("owername", lord.name)
        .set("family", standingOf(world, lord).name)
        .set("people", economy::peopleAtWork(city))
        .set("nationid", lord.nation)
        .set("coin", lord.coins)
        .set("point", lord.prestige)
        .set("playerType", world.now - lord.registeredTime < week ? 1 : 0);
}

/// A part of the world as it is right now.
class View
{
public:
    // land asks through this whether a cell is taken, and members are initialised in the order of
    // their declaration, so residences and camps must be declared before land.
    View(World& home, int zoneNumber, const Area& area)
        : world(home), zone(zoneNumber), residences(residencesIn(home, zoneNumber)),
          camps(campsIn(zoneNumber, area)),
          land(zoneNumber, [this](int cell) { return residences.contains(cell) || camps.contains(cell); })
    {
    }

    Record describe(int cell)
    {
        const auto residence = residences.find(cell);
        if (residence != residences.end())
        {
            return describeCity(world, residence->second);
        }
        const auto level = camps.find(cell);
        return level == camps.end() ? emptyCell(cell, wildLand).set("data", land.pictureOf(cell))
                                    : describeCamp(world, zone, cell, level->second);
    }

private:
    World& world;
    int zone;
    std::map<int, Residence> residences;
    std::map<int, int> camps;
    Landscape land;
};

/// The cells come column by column.
void showWindow(Call& call)
{
    constexpr int width = 13;
    const int corner = call.request.getInt("gridid");
    require(call.request.getInt("width") == width && call.request.getInt("height") == width,
            Refusal::wrongCoordinates);
    // The last three digits of a cell are one coordinate. A window from 987 just fits, as 987 + 13
    // = 1000; from 988 it would run over the edge of the map.
    require(isOnMap(corner) && isOnMap(corner + cellAt(width - 1, width - 1)) &&
                corner % 1000 + width <= 1000,
            Refusal::wrongCoordinates);
    const int middle = corner + cellAt(width / 2, width / 2);
    constexpr int farthestNeighbour = 3; // Who changes the pictures of the window.
    // Camps are sought 6 + 3 = 9 cells around the middle, so that those just outside still shape
    // the pictures at the edge.
    View view(call.world, zoneOf(call.lord.id), Area::around(middle, width / 2 + farthestNeighbour));
    std::vector<Record> cells;
    for (int x = 0; x < width; ++x)
    {
        for (int y = 0; y < width; ++y)
        {
            cells.push_back(view.describe(corner + cellAt(x, y)));
        }
    }
    call.reply.body.set("gridinfos", std::move(cells));
}

/// Leads to the main city of a lord.
void findByName(Call& call)
{
    const std::string& name = call.request.getText("info");
    const Lord* const lord = name.empty() ? nullptr : call.world.findLord(zoneOf(call.lord.id), name);
    require(lord != nullptr, Refusal::noLordToVisit);
    call.reply.body.set("gridid", lord->cities.front().grid).set("cityname", lord->cities.front().name);
}

/// The nearest camps of a level, if they aren't too far away.
void findCamps(Call& call)
{
    constexpr int radius = 60;
    constexpr std::size_t rowsOfList = 10;
    const int from = call.request.getInt("gridid");
    require(isOnMap(from), Refusal::wrongCoordinates);
    const int zone = zoneOf(call.lord.id);
    const std::map<int, Residence> residences = residencesIn(call.world, zone);
    std::vector<int> found;
    for (const auto& [cell, level] : campsIn(zone, Area::around(from, radius)))
    {
        // The area only narrows the search; the squared distance, at most 3600, decides.
        if (level == call.request.getInt("wildLevel") && !residences.contains(cell) &&
            squaredDistance(from, cell) <= radius * radius)
        {
            found.push_back(cell);
        }
    }
    // Equal distances keep the order of the map, by cell, so the same question gets the same list.
    std::ranges::stable_sort(found, {}, [from](int cell) { return squaredDistance(from, cell); });
    // Cut after sorting, so the nearest stay. min keeps a short list from being filled up with
    // zeros.
    found.resize(std::min(found.size(), rowsOfList));
    call.reply.body.set("pointList", found);
}

} // namespace

Feature worldMap()
{
    return {.name = "worldMap",
            .answers = {{ProtocolCode::GetMapData, showWindow},
                        {ProtocolCode::MapSearch, findByName},
                        {ProtocolCode::getPointListByWildLevel, findCamps}}};
}

} // namespace practice
