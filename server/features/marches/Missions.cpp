/*
 * Decides what an army does when it reaches its target. A table ties each kind of mission to the
 * soldiers that may go, a check for the order before departure and a handler for the arrival. The
 * handlers here look the target up again, because it may have changed on the way, then act on the
 * cities and the march, report to the lords and return a Next, from which the caller starts the
 * following stage. What they leave in the march, troops and cargo alike, is what travels on.
 */
#include "server/features/marches/Missions.h"

#include "config/BuffKinds.h"
#include "server/features/Cities.h"
#include "server/features/Deeds.h"
#include "server/features/Mails.h"
#include "server/features/marches/CampRaids.h"
#include "server/features/marches/CityRaids.h"
#include "server/features/marches/Reports.h"
#include "server/features/marches/Scouts.h"
#include "server/features/marches/Targets.h"
#include "server/world/Economy.h"

#include <algorithm>

namespace practice
{

namespace
{

// Soldiers by what they are good for, a bit for each kind.
constexpr unsigned carriers = 0b11;
// Bit 2 stands for index 2 in the troops, the same index from which spy() takes its losses.
constexpr unsigned scouts = 0b100;
constexpr unsigned founders = 0b1000;
// Bits 4 to 12, so nine kinds.
constexpr unsigned fighters = 0b1'1111'1111'0000;

// Converting to int drops fractions: 12.9 is reported as 12.
std::vector<int> whole(const Amounts& amounts)
{
    return {amounts.begin(), amounts.end()};
}

/// Puts the cargo into the stores. What has no room there stays with the army.
Amounts unload(City& city, Amounts& cargo)
{
    Amounts unloaded{};
    for (int i = 0; i < resourceCount; ++i)
    {
        // The stores may take less than they are offered, so the difference in stock tells what
        // really went in. With 500 in the cargo and room for 300, 300 count as unloaded and 200
        // stay in the cargo.
        const double before = city.stock[i];
        economy::receive(city, static_cast<Resource>(i), cargo[i]);
        unloaded[i] = city.stock[i] - before;
        cargo[i] -= unloaded[i];
    }
    return unloaded;
}

// Works for the lord's own cities and for those of others. Cargo that found no room stays in the
// march, and bringHome() puts it into the stores it came from.
Next deliverGoods(Arrival& arrival)
{
    auto& [world, lord, city, march] = arrival;
    const Residence target = arrival.residence();
    if (!target)
    {
        return turnAway(arrival);
    }
    // The target has to be up to date before unloading, or the room in its stores would be that of
    // an earlier moment.
    catchUp(world, target);
    const Amounts unloaded = unload(*target.city, march.cargo);
    const nlohmann::json content{
        {"astCityInfo", {reports::side(lord, city), reports::side(*target.lord, *target.city)}},
        {"atConvRes", whole(unloaded)},
        {"CCityArmy", {{"ashArmy", march.troops}}},
        {"iWarResult", 0}};
    reports::send(world, lord,
                  {"CConveyPara", target.lord->name, "Transport to " + target.city->name, content});
    // Between two cities of the same lord, one report is enough.
    if (target.lord != &lord)
    {
        reports::send(world, *target.lord, {"CConveyPara", lord.name, "Goods from " + city.name, content});
    }
    announce(world, *target.lord, {Change::city});
    countDeed(world, lord, Deed::transport);
    return Next::home;
}

// Repeats the conditions of checkNewPlace() on arrival, since somebody may have settled there
// meanwhile. Here only cities that exist count, not other founders on their way.
Next settle(Arrival& arrival)
{
    auto& [world, lord, city, march] = arrival;
    const bool isPossible =
        isFree(world, arrival.zone(), march.target) && lord.cities.size() < roomForCities(lord);
    // Has to come before the new city joins the list, because the report still reads `city`.
    reports::send(world, lord,
                  {"CExploitPara",
                   march.cityName,
                   isPossible ? march.cityName + " is founded" : "No place for " + march.cityName,
                   {{"CCitySumInfo", reports::side(lord, city)},
                    {"astNewCityInfo", {{{"iCityGrid", march.target}}}},
                    {"iWarResult", isPossible ? 0 : 1}}});
    if (!isPossible)
    {
        return Next::home;
    }
    City founded = foundCity(world, march.cityName, march.target);
    // The whole army becomes the garrison, which is why the march ends with Next::over instead of
    // going home.
    founded.armies = march.troops;
    if (const auto truce = city.buffs.find(BuffKind::peace); truce != city.buffs.end())
    {
        founded.buffs.insert(*truce); // It protects all cities of the lord.
    }
    lord.cities.push_back(std::move(founded)); // Moves the others: from here on `city` is gone.
    announce(world, lord, {Change::player});
    countDeed(world, lord, Deed::foundCity);
    return Next::over;
}

// The guards don't join the target's own armies. They stay in this march, which Next::guard keeps
// at the target for a while before it turns home.
Next guard(Arrival& arrival)
{
    auto& [world, lord, city, march] = arrival;
    const Residence target = arrival.residence();
    if (!target || target.lord == &lord)
    {
        return turnAway(arrival);
    }
    const nlohmann::json content{
        {"astCityInfo", {reports::side(lord, city), reports::side(*target.lord, *target.city)}}};
    reports::send(world, lord, {"CUnitePara", target.lord->name, "Guards for " + target.city->name, content});
    reports::send(world, *target.lord, {"CUnitePara", lord.name, "Guards from " + city.name, content});
    return Next::guard;
}

/// The army lives there from now on, with its hero and all that it brings.
Next moveIn(Arrival& arrival)
{
    auto& [world, lord, city, march] = arrival;
    const Residence target = arrival.residence();
    if (!target || target.lord != &lord)
    {
        return turnAway(arrival);
    }
    // Brings the stores up to the present before the cargo is added to them.
    economy::gather(*target.city, world.now);
    economy::store(*target.city, march.cargo);
    // Adds kind by kind to the soldiers who are already there.
    std::ranges::transform(target.city->armies, march.troops, target.city->armies.begin(), std::plus());
    const auto hero = std::ranges::find(lord.heroes, march.heroId, &Hero::id);
    // An army without a hero has an id that matches nobody, and then there is nothing to move.
    if (hero != lord.heroes.end())
    {
        hero->cityId = target.city->id;
        hero->status = 0;
    }
    reports::send(world, lord,
                  {"CRedePara",
                   target.city->name,
                   "Troops are in " + target.city->name,
                   {{"astCityInfo", {reports::side(lord, city), reports::side(lord, *target.city)}}}});
    return Next::over;
}

// The columns are the mission, who may go, whether it is led, whether it carries goods, the check
// and the handler. Rows are found by mission, so their order doesn't matter. Reinforcements, for
// example, may have all kinds but founders. Invading and conquering share both check and handler.
constexpr std::array missions{
    MissionKind{Mission::transport, carriers, false, true, checkOtherCity, deliverGoods},
    MissionKind{Mission::invade, carriers | fighters, true, false, checkRaid, raidCity},
    MissionKind{Mission::foundCity, founders, false, false, checkNewPlace, settle},
    MissionKind{Mission::scout, scouts, false, false, checkForeignCity, spy},
    MissionKind{Mission::reinforce, carriers | scouts | fighters, false, false, checkForeignCity, guard},
    MissionKind{Mission::station, carriers | scouts | founders | fighters, true, true, checkOwnCity, moveIn},
    MissionKind{Mission::attackCamp, carriers | fighters, true, false, checkCamp, raidCamp},
    MissionKind{Mission::conquer, carriers | fighters, true, false, checkRaid, raidCity},
};

} // namespace

// Only writes the letter. The march keeps its troops and cargo, and the way home begins when the
// caller gets Next::home.
Next turnAway(const Arrival& arrival, const std::string& reason)
{
    deliver(arrival.world, arrival.lord,
            {.name = std::string(steward),
             .title = "Back from " + placeOf(arrival.march.target),
             .content = reason + " Everybody is on the way home, and nobody is hurt."});
    return Next::home;
}

Next turnAway(const Arrival& arrival)
{
    const Residence found = arrival.residence();
    // The order of the cases matters: without a city there is no lord to compare or name.
    const std::string sight =
        !found ? "lies a meadow now, with a goat who knows nothing."
        : found.lord == &arrival.lord
            ? "stands " + found.city->name + " now, and it is yours."
            : "stands " + found.city->name + " now, the home of " + found.lord->name + ".";
    return turnAway(arrival, "At " + placeOf(arrival.march.target) + " " + sight);
}

// The result points into the table, so nobody has to free it. A march under way needs a mission
// with a row here, because act() follows the pointer without asking.
const MissionKind* findMission(int number)
{
    const auto kind = std::ranges::find(missions, Mission(number), &MissionKind::mission);
    return kind == missions.end() ? nullptr : &*kind;
}

} // namespace practice
