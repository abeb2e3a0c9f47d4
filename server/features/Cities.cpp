#include "server/features/Cities.h"

#include "config/BuffKinds.h"
#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"
#include "module/building/Lots.h"
#include "net/ProtocolCode.h"
#include "server/game/Letters.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr int techCount = 72; ///< 32 of research, 40 of training.
constexpr int armyCount = BuildingDefine::MaxID_Arms - BuildingDefine::MinID_Arms + 1;
constexpr int fortCount = BuildingDefine::MaxID_ChengFang - BuildingDefine::MinID_ChengFang + 1;
constexpr int startingStock = 5000;

/// One of each kind, on the lots from the first.
constexpr std::array innerBuildings{int(BuildingDefine::Cottage),
                                    int(BuildingDefine::Warehouse),
                                    int(BuildingDefine::Academy),
                                    int(BuildingDefine::Barracks),
                                    int(BuildingDefine::Inn),
                                    int(BuildingDefine::Marketplace),
                                    int(BuildingDefine::Workshop),
                                    int(BuildingDefine::Embassy),
                                    int(BuildingDefine::BeaconTower),
                                    int(BuildingDefine::SecretWarehouse),
                                    int(BuildingDefine::RallySpot),
                                    int(BuildingDefine::ExpansionBureau),
                                    int(BuildingDefine::TrainingBattalion)};
static_assert(innerBuildings.size() == Lots::inTown.size());

/// Soldiers eat: every second field is a farm.
constexpr std::array fields{int(BuildingDefine::Farm), int(BuildingDefine::Sawmill),
                            int(BuildingDefine::Farm), int(BuildingDefine::IronMine),
                            int(BuildingDefine::Farm), int(BuildingDefine::Quarry)};

std::vector<std::string> taskIds(const City& city, Task::Kind kind)
{
    std::vector<std::string> ids;
    for (const Task& task : city.tasks)
    {
        if (task.kind == kind)
        {
            ids.push_back(task.id);
        }
    }
    return ids;
}

std::vector<Record> describeBuildings(const City& city)
{
    std::vector<Record> buildings;
    for (const Building& building : city.buildings)
    {
        buildings.push_back(Record::defaults("buildinfo")
                                .set("buildid", building.id)
                                .set("buildrank", building.level)
                                .set("buildpos", building.lot));
    }
    return buildings;
}

Record describeBuffs(const City& city)
{
    std::vector<Record> buffs;
    for (const auto& [id, end] : city.buffs)
    {
        buffs.push_back(Record::defaults("buff").set("id", id).set("time", end));
    }
    return Record::defaults("citybuff").set("buff", std::move(buffs));
}

void build(City& city, int level, const std::map<int, int>& exceptions)
{
    city.buildings = townOfLevel(level);
    for (Building& building : city.buildings)
    {
        const auto exception = exceptions.find(building.id);
        building.level = exception == exceptions.end() ? building.level : exception->second;
    }
}

void grow(World& world, Lord& lord)
{
    constexpr int month = 30 * 24 * 3600;
    City& home = lord.cities.front();
    build(home, 15,
          {{BuildingDefine::Farm, 20},
           {BuildingDefine::Cottage, 20},
           {BuildingDefine::Inn, 4},
           {BuildingDefine::TrainingBattalion, 21}});
    build(lord.cities.back(), 12, {{BuildingDefine::Workshop, 2}});
    home.buffs = {{BuffKind::fastTrack, world.now + month}, {BuffKind::doubleStores, world.now + month}};
    for (City& city : lord.cities)
    {
        city.stock.fill(economy::capacity(city));
    }
}

void showCity(Call& call)
{
    call.reply.body.set("svrtime", call.world.now)
        .set("cityinfo", describe(call.world, call.lord, call.city()));
}

void renameCity(Call& call)
{
    constexpr int longest = 14;
    const std::string& name = call.request.getText("cityname");
    require(isName(name, longest), Refusal::unusableCityName);
    call.city().name = name;
    call.reply.body.set("citys", describeCities(call.lord, "city"));
}

void listCities(Call& call)
{
    call.reply.body.set("citys", describeCities(call.lord, "city"));
}

void chooseDefenceHero(Call& call)
{
    const int heroId = call.request.getInt("heroID");
    const auto city = std::ranges::find(call.lord.cities, call.request.getInt("cityID"), &City::id);
    require(city != call.lord.cities.end(), Refusal::foreignCity);
    require(heroId == 0 || std::ranges::find(call.lord.heroes, heroId, &Hero::id) != call.lord.heroes.end(),
            Refusal::foreignHero);
    city->defenceHero = heroId;
}

} // namespace

City makeCity(int id, std::string_view name, int cell)
{
    City city{.id = id, .name = std::string(name), .grid = cell};
    city.techs.assign(techCount, 0);
    city.armies.assign(armyCount, 0);
    city.forts.assign(fortCount, 0);
    city.stock.fill(startingStock);
    return city;
}

std::vector<Building> townOfLevel(int level)
{
    std::vector<Building> town;
    const auto add = [&town, level](int building, int lot)
    {
        const int highest = static_cast<int>(BuildingConfig_en::find(building)->rankInfo.size()) - 1;
        town.push_back({building, std::min(level, highest), lot});
    };
    for (std::size_t index = 0; index < innerBuildings.size(); ++index)
    {
        add(innerBuildings[index], Lots::inTown[index].number);
    }
    add(BuildingDefine::TownHall, Lots::townHall);
    add(BuildingDefine::Wall, Lots::wall);
    for (const Lots::Lot& lot : Lots::outside)
    {
        add(fields[lot.number % fields.size()], lot.number);
    }
    return town;
}

City foundCity(World& world, std::string_view name, int cell)
{
    City city = makeCity(world.nextId(), name, cell);
    city.stockTime = world.now;
    return city;
}

Record describe(const World& world, const Lord& lord, City& city)
{
    economy::gather(city, world.now);
    const int capacity = economy::capacity(city);
    return Record::defaults("cityinfo")
        .set("cityid", city.id)
        .set("gridid", city.grid)
        .set("ower", lord.id)
        .set("cityname", city.name)
        .set("peoplemax", economy::peopleLimit(city))
        .set("people", economy::peopleAtWork(city))
        .set("food", static_cast<int>(city.stock[food]))
        .set("foodspeed", economy::hourlyGain(city, food))
        .set("foodmax", capacity)
        .set("fooduse", economy::hourlyFood(city))
        .set("wood", static_cast<int>(city.stock[lumber]))
        .set("woodspeed", economy::hourlyGain(city, lumber))
        .set("woodmax", capacity)
        .set("iron", static_cast<int>(city.stock[iron]))
        .set("ironspeed", economy::hourlyGain(city, iron))
        .set("ironmax", capacity)
        .set("stone", static_cast<int>(city.stock[stone]))
        .set("stonespeed", economy::hourlyGain(city, stone))
        .set("stonemax", capacity)
        .set("builds", describeBuildings(city))
        .set("techs", city.techs)
        .set("armys", city.armies)
        .set("forts", city.forts)
        .set("buildingqueue", taskIds(city, Task::building))
        .set("techqueue", taskIds(city, Task::research))
        .set("fortqueue", taskIds(city, Task::fortification))
        .set("armyqueue", taskIds(city, Task::troop))
        .set("citybuff", describeBuffs(city))
        .set("citydefheroID", city.defenceHero);
}

std::vector<Record> describeCities(const Lord& lord, std::string_view recordName)
{
    std::vector<Record> cities;
    for (const City& city : lord.cities)
    {
        cities.push_back(
            Record::defaults(recordName).set("id", city.id).set("name", city.name).set("grid", city.grid));
    }
    return cities;
}

Feature cities()
{
    return {.name = "cities",
            .answers = {{ProtocolCode::GetCurrentCityInfo, showCity},
                        {ProtocolCode::GetAllCitys, listCities},
                        {ProtocolCode::ChangeCityName, renameCity},
                        {ProtocolCode::SetDEFHero, chooseDefenceHero}},
            .grow = grow};
}

} // namespace practice
