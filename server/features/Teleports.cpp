/*
 * Moves a city to another cell in exchange for a teleporter, and tells whether a cell is free. A
 * move first checks the owner, the troops and the new place, then takes the item, and changes the
 * city last. Keep that order, so that a refused move costs nothing.
 */
#include "server/features/Teleports.h"

#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Cities.h"
#include "server/features/Items.h"
#include "server/world/Land.h"
#include "server/world/March.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int lastLine = 999;

void start(World&, Lord& lord)
{
    lord.items[ItemDefine::AdvancedTeleporter] += 2;
    lord.items[ItemDefine::RandomTeleporter] += 1;
}

void testCell(Call& call)
{
    const int cell = call.request.getInt("gridid");
    require(isOnMap(cell), Refusal::noPlaceForCity);
    call.reply.body.set("isspace", isFree(call.world, zoneOf(call.lord.id), cell) ? 1 : 0);
}

// The random teleporter ignores the requested cell and searches around a rolled one. Any other
// item must be the advanced teleporter, whose target has to be on the map and free in the lord's
// zone.
int choosePlace(Call& call, int item)
{
    World& world = call.world;
    const int zone = zoneOf(call.lord.id);
    if (item == ItemDefine::RandomTeleporter)
    {
        return freeCellNear(world, zone, cellAt(world.roll(1, lastLine), world.roll(1, lastLine)));
    }
    const int cell = call.request.getInt("newgridid");
    require(item == ItemDefine::AdvancedTeleporter, Refusal::notUsableHere);
    require(isOnMap(cell), Refusal::noPlaceToMove);
    require(isFree(world, zone, cell), Refusal::cityStandsThere);
    return cell;
}

/// Nobody may come home to an empty place, or find another city than they were sent to.
void checkTroops(const Call& call, const City& city)
{
    require(city.states.get<Marches>().marches.empty(), Refusal::troopsAreOut);
    forEachCity(call.world,
                [&](const Lord& lord, const City& other)
                {
                    for (const March& march : other.states.get<Marches>().marches)
                    {
                        // The zone counts as well, since the same cell number can be a target in
                        // another zone. Marches from the lord's own other cities are concerned
                        // too; those neither guarding nor outward don't hinder the move.
                        const bool isConcerned =
                            march.target == city.grid && zoneOf(lord.id) == zoneOf(call.lord.id);
                        require(!isConcerned || march.stage != March::guarding, Refusal::strangersInCity);
                        require(!isConcerned || march.stage != March::outward, Refusal::troopsAreComing);
                    }
                });
}

void moveCity(Call& call)
{
    const auto city = std::ranges::find(call.lord.cities, call.request.getInt("cityid"), &City::id);
    require(city != call.lord.cities.end(), Refusal::foreignCity);
    checkTroops(call, *city);
    const int item = call.request.getInt("itemid");
    const int place = choosePlace(call, item);
    useItem(call, item);
    city->grid = place;
    // Read after the item was used, so the game gets the new count.
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item)
        .set("restcount", rest)
        .set("canusecount", rest)
        .set("cityinfo", describe(call.world, call.lord, *city));
    announce(call.world, call.lord, {Change::items, Change::city});
}

} // namespace

Feature teleports()
{
    return {.name = "teleports",
            .answers = {{ProtocolCode::TestMapGrid, testCell}, {ProtocolCode::UseMoveCityItem, moveCity}},
            .start = start};
}

} // namespace practice
