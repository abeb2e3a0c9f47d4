/*
 * Handles a lord's order to send an army, and the estimate that comes before it. Both run the same
 * checks on city, target, soldiers and mission, then choose the hero and plan the travel. The
 * estimate stops there and changes nothing. Sending goes on to check the rally spot, cargo, food
 * and city name; then leave takes everything from the city and a new March joins the city's list,
 * from where it is moved on.
 */
#include "server/features/marches/Departure.h"

#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "server/battle/Muster.h"
#include "server/features/Items.h"
#include "server/features/marches/Missions.h"
#include "server/game/Letters.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <numeric>

namespace practice
{

namespace
{

City& cityThatSends(Call& call)
{
    // Searches only the caller's cities, so a lord can't send soldiers out of somebody else's.
    const auto city = std::ranges::find(call.lord.cities, call.request.getInt("cityid"), &City::id);
    require(city != call.lord.cities.end(), Refusal::cityOfAnotherLord);
    return *city;
}

/// Refuses an army that can't go there.
const MissionKind& checkMission(Call& call, City& city, int target, const battle::Troops& troops)
{
    const MissionKind* const kind = findMission(call.request.getInt("type"));
    require(isOnMap(target), Refusal::noSuchPlace);
    require(kind != nullptr, Refusal::unreachable);
    for (int soldier = 0; soldier < battle::troopKinds; ++soldier)
    {
        // Bit n of the mask allows soldiers of kind n: a mask of 5, binary 101, admits kinds 0 and
        // 2. Kinds nobody sends are not checked.
        require(troops[soldier] == 0 || (kind->soldiers >> soldier & 1) != 0, Refusal::wrongSoldiers);
    }
    // The general rules hold by now; the mission adds its own, for example about who may be its
    // target.
    kind->check({call.world, call.lord, city, target, troops});
    return *kind;
}

// The two requests name their hero list differently, so the caller passes the field. Only the
// first hero counts, and an empty list or a mission without a leader means soldiers march alone.
// Asking for an ensign only notes the wish here; leave spends it.
Company chooseCompany(Call& call, const City& city, const MissionKind& kind, std::string_view heroField,
                      const battle::Troops& troops)
{
    const std::vector<int>& heroes = call.request.getInts(heroField);
    return {.troops = troops,
            .leader = kind.isLed && !heroes.empty() ? chooseLeader(call.lord, city, heroes.front()) : nullptr,
            .hasEnsign = call.request.getInt("itemid") != 0};
}

// Reads the stock, so the city must have gathered up to now before. Amounts that are not sent stay
// zero, surplus ones are ignored, and missions that carry nothing get an empty cargo.
Amounts chooseCargo(Call& call, const City& city, const MissionKind& kind, const Travel& travel)
{
    Amounts cargo{};
    if (kind.carries)
    {
        const std::vector<int>& amounts = call.request.getInts("zbids");
        std::copy_n(amounts.begin(), std::min(amounts.size(), cargo.size()), cargo.begin());
    }
    // A negative amount would add goods to the city when it is paid.
    require(std::ranges::all_of(cargo, [](double amount) { return amount >= 0; }) &&
                economy::canPay(city, cargo),
            Refusal::tooFewGoods);
    const double sum = std::accumulate(cargo.begin(), cargo.end(), 0.0);
    // Only a transport needs goods; other missions that carry may leave with none.
    require(sum > 0 || kind.mission != Mission::transport, Refusal::nothingToCarry);
    require(sum <= travel.load, Refusal::tooHeavy);
    return cargo;
}

std::string chooseCityName(const Call& call, const MissionKind& kind)
{
    constexpr int longest = 20;
    const std::string& name = call.request.getText("sign");
    // The name matters only to those who found a city, so other missions pass with whatever text
    // was sent.
    require(kind.mission != Mission::foundCity || isName(name, longest), Refusal::unusableCityName);
    return name;
}

void leave(Call& call, City& city, const Company& company, const Amounts& cargo, int provisions)
{
    constexpr int warEnsign = 120;
    if (company.hasEnsign)
    {
        // Stands first because it is the one step here that may refuse, and nothing has left the
        // city yet.
        useItem(call, warEnsign); // Or refuses.
    }
    economy::pay(city, cargo);
    // Provisions are taken on top of the food in the cargo; sendArmy has checked both together.
    city.stock[food] -= provisions;
    std::ranges::transform(city.armies, company.troops, city.armies.begin(), std::minus());
    if (company.leader)
    {
        company.leader->status = GameDefine::HeroStatus_OnMission;
    }
    announce(call.world, call.lord, {Change::city, Change::items, Change::heroes});
}

// The fight time is the moment of arrival, not the length of the way.
Record describe(const Lord& lord, const City& city, const March& march)
{
    return Record::defaults("armyinfo")
        .set("id", march.id)
        .set("userid", lord.id)
        .set("username", lord.name)
        .set("cityid", city.id)
        .set("cityname", city.name)
        .set("targetgridid", march.target)
        .set("type", static_cast<int>(march.mission))
        .set("state", 1)
        .set("starttime", march.startTime)
        .set("fighttime", march.arrivalTime);
}

} // namespace

// Food, load limits and a free rally spot are not checked, so an estimate can succeed where
// sending is refused.
void estimateMarch(Call& call)
{
    City& city = cityThatSends(call);
    const int target = call.request.getInt("gridid");
    const battle::Troops troops = chooseTroops(city, call.request.getInts("army"));
    const MissionKind& kind = checkMission(call, city, target, troops);
    const Travel travel =
        planTravel(call.world, call.lord, city, target, chooseCompany(call, city, kind, "hero", troops));
    call.reply.body.set("army", Record::defaults("testarmy")
                                    .set("arrivetime", travel.seconds)
                                    .set("fooduse", travel.food)
                                    .set("load", travel.load));
}

/// Everything is checked before anything leaves the city.
void sendArmy(Call& call)
{
    City& city = cityThatSends(call);
    const int target = call.request.getInt("targetid");
    const battle::Troops troops = chooseTroops(city, call.request.getInts("soldierids"));
    const MissionKind& kind = checkMission(call, city, target, troops);
    const Company company = chooseCompany(call, city, kind, "hreoids", troops);
    const Travel travel = planTravel(call.world, call.lord, city, target, company);
    std::vector<March>& marches = city.states.get<Marches>().marches;
    // Armies that guard or return fill a place too, as long as they are in the list. If the
    // building allows 3, a fourth is refused.
    require(static_cast<int>(marches.size()) < economy::effectOf(city, BuildingDefine::RallySpot),
            Refusal::rallySpotFull);
    // Brings the stock up to now, so that the cargo and food checks below see what has been
    // produced since.
    economy::gather(city, call.world.now);
    const Amounts cargo = chooseCargo(call, city, kind, travel);
    // Cargo and provisions come from the same store: with 300 food, a cargo of 200 and a need of
    // 150 are refused, though each alone would fit.
    require(cargo[food] + travel.food <= city.stock[food], Refusal::tooLittleFood);
    const std::string cityName = chooseCityName(call, kind);
    leave(call, city, company, cargo, travel.food);
    // Keeps the planned seconds beside the arrival time, because the latter changes when the army
    // is hurried.
    marches.push_back({.id = "MA" + std::to_string(call.world.nextId()),
                       .mission = kind.mission,
                       .stage = March::outward,
                       .target = target,
                       .troops = {troops.begin(), troops.end()},
                       .cargo = cargo,
                       .heroId = company.leader ? company.leader->id : 0,
                       .cityName = cityName,
                       .startTime = call.world.now,
                       .arrivalTime = call.world.now + travel.seconds,
                       .seconds = travel.seconds});
    call.reply.body.set("armyinfo", describe(call.lord, city, marches.back()));
}

} // namespace practice
