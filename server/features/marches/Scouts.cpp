/*
 * Lets scouts look into another lord's city. A draw, weighted by the watchfulness of both cities
 * and the defending hero's equipment, decides whether they see everything or are caught. Either
 * way both lords get a report, but only successful scouts bring the description of the city, and
 * those who are caught lose half their number.
 */
#include "server/features/marches/Scouts.h"

#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "server/battle/Muster.h"
#include "server/features/EquipmentStore.h"
#include "server/features/marches/CityRaids.h"
#include "server/features/marches/Combat.h"
#include "server/features/marches/Reports.h"
#include "server/world/Economy.h"
#include "server/world/Fate.h"

#include <algorithm>

using Json = nlohmann::json;

namespace practice
{

namespace
{

// Has to agree with the bit for scouts in the table of missions.
constexpr int scoutKind = 2;

/// What a city's beacon and its scouts' training are good for, in percent.
int watchfulness(const City& city)
{
    return economy::effectOf(city, BuildingDefine::Scouting) +
           economy::effectOf(city, BuildingDefine::BeaconTower);
}

/// Some heroes wear things that scouts don't like.
int antiScout(const Residence& home)
{
    const Hero* const hero = findDefenceHero(*home.lord, *home.city);
    return !hero ? 0 : bonusOf(*home.lord, *hero, GameDefine::EquipPro_AntiScout);
}

// The target's watchfulness counts by half. With 20 at home, 30 there and 5 from the hero's
// equipment, the chance is 60 + 20 - 15 - 5 = 60 percent. The limits of 10 and 95 leave some doubt
// in every case.
bool isLucky(const Arrival& arrival, const Residence& target)
{
    constexpr int usual = 60;
    const int percent =
        usual + watchfulness(arrival.city) - watchfulness(*target.city) / 2 - antiScout(target);
    return Fate{luckOf(arrival.march)}.pick(1, 100) <= std::clamp(percent, 10, 95);
}

Json describeCity(const City& city)
{
    Json buildings = Json::array();
    for (const Building& building : city.buildings)
    {
        buildings.push_back({{"cBuildingID", building.id}, {"cBuildingRank", building.level}});
    }
    // Shows what a raid could take, by lootIn(), rather than the plain stock.
    return {{"atResCount", {lootIn(city)}},
            {"CCityItem", {{"astBuilding", std::move(buildings)}}},
            {"CCityArmy", {{"ashArmy", city.armies}}},
            {"CCityFort", {{"ashFort", city.forts}}},
            {"CPlayerTech", {{"achTech", city.techs}}}};
}

} // namespace

Next spy(Arrival& arrival)
{
    auto& [world, lord, city, march] = arrival;
    const Residence target = arrival.residence();
    if (!target || target.lord == &lord)
    {
        return turnAway(arrival);
    }
    // Otherwise the report would show stores and buildings of an earlier moment.
    catchUp(world, target);
    const bool hasSeenAll = isLucky(arrival, target);
    const int sent = march.troops.at(scoutKind);
    // Rounds up, so a single scout who is caught is lost, and of five three are.
    const int lost = hasSeenAll ? 0 : (sent + 1) / 2;
    march.troops.at(scoutKind) -= lost;
    Json content{{"astCityInfo", {reports::side(lord, city), reports::side(*target.lord, *target.city)}},
                 {"iSpySoldier", sent},
                 {"iLossSoldier", lost},
                 {"iWarResult", hasSeenAll ? 0 : 1}};
    // The copy is made before `content` may be moved away below.
    Json withCity = content;
    withCity["stSpyCity"] = {describeCity(*target.city)};
    // Whoever was caught hasn't seen the stores.
    reports::send(world, lord,
                  {"CSpyWarPara", target.lord->name, "Scouts in " + target.city->name,
                   hasSeenAll ? withCity : std::move(content)});
    // The other lord gets the description in both cases, as it is his own city.
    reports::send(world, *target.lord,
                  {"CSpyWarPara", lord.name, "Scouts around " + target.city->name, withCity});
    // Comes after the losses are taken off, because it judges the march as it is now.
    return leaveBattle(march);
}

} // namespace practice
