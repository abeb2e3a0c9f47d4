/*
 * Registers everything a lord can do with armies under way, and lets the server move them. The
 * requests to estimate and send go to Departure, while listing, hurrying and calling back work
 * here on the march list of the current city. The turn and its next time come from Progress. New
 * lords also get their first soldiers here, and the operator can start an empty march.
 */
#include "server/features/marches/Marches.h"

#include "config/BuildingDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Items.h"
#include "server/features/marches/Departure.h"
#include "server/features/marches/Progress.h"
#include "server/world/Economy.h"
#include "server/world/Land.h"
#include "server/world/March.h"

#include <algorithm>

namespace practice
{

namespace
{

// Values follow one another from the first unit id, so the order of the names matters.
enum Unit
{
    worker = BuildingDefine::MinID_Arms,
    transporter,
    scout,
    militiaman,
    pikeman,
    archer,
    spearMilitia = BuildingDefine::MaxID_Arms
};

/// Few enough to live on what wild land gives. The Spear Militia eats nothing.
void start(World&, Lord& lord)
{
    using Company = std::pair<Unit, int>;
    for (const auto& [unit, count] : {Company{worker, 10},
                                      {transporter, 2},
                                      {scout, 2},
                                      {militiaman, 1},
                                      {pikeman, 5},
                                      {archer, 3},
                                      {spearMilitia, 200}})
    {
        economy::unitsOf(lord.cities.front(), unit) += count;
    }
}

// Gives the first city 2,000 of each kind and the last one 100. For a lord with a single city
// these are the same, and it gets 2,100.
void grow(World&, Lord& lord)
{
    for (int& count : lord.cities.front().armies)
    {
        count += 2000;
    }
    for (int& count : lord.cities.back().armies)
    {
        count += 100;
    }
}

Record describe(Call& call, const City& city, const March& march)
{
    constexpr int outbound = 1;
    // An army that stands guard is also shown as outbound, since only the way home has a state of
    // its own.
    constexpr int returning = 5;
    const std::int64_t seconds = march.arrivalTime - march.startTime;
    // The place may have no city, as with a camp; then name and id are left blank or zero.
    const Residence target = residenceAt(call.world, zoneOf(call.lord.id), march.target);
    return Record::defaults("simplearmy")
        .set("waterid", march.id)
        .set("type", static_cast<int>(march.mission))
        .set("state", march.stage == March::home ? returning : outbound)
        .set("cityid", city.id)
        .set("enemyname", target ? target.lord->name : "")
        .set("targetcityid", target ? target.city->id : 0)
        .set("targetcityname", target ? target.city->name : "")
        .set("starttime", march.startTime)
        .set("arrivetime", seconds)
        .set("TotalTime", seconds)
        .set("targetgrid", march.target);
}

void listMarches(Call& call)
{
    const City& city = call.city();
    std::vector<Record> marches;
    for (const March& march : city.states.get<Marches>().marches)
    {
        marches.push_back(describe(call, city, march));
    }
    call.reply.body.set("simplearmys", std::move(marches));
}

/// An ensign takes its share of the way that is left.
void hurryMarch(Call& call)
{
    std::vector<March>& marches = call.city().states.get<Marches>().marches;
    const auto march = std::ranges::find(marches, call.request.getText("waterid"), &March::id);
    require(march != marches.end(), Refusal::marchIsHome);
    // Whoever has arrived or stands guard has no way left to shorten. This is checked before the
    // item is used, so a refusal costs nothing.
    require(march->arrivalTime > call.world.now && march->stage != March::guarding, Refusal::marchHasArrived);
    const int item = call.request.getInt("itemid");
    const int percent = useItem(call, item, "marchSpeedup").amount;
    // Cuts only what is left: at time 1000 with arrival at 1600, an item of 30 percent gives 1000
    // + 600 * 70 / 100 = 1420. A second ensign works on the rest.
    march->arrivalTime = call.world.now + (march->arrivalTime - call.world.now) * (100 - percent) / 100;
    // Read after useItem, so it is what remains.
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item).set("residual", rest).set("leftusecount", rest);
    announce(call.world, call.lord, {Change::items});
}

/// After two minutes they only hear a horn.
void callBack(Call& call)
{
    constexpr int warHorn = 132;
    constexpr int earshotSeconds = 120;
    std::vector<March>& marches = call.city().states.get<Marches>().marches;
    const auto march = std::ranges::find(marches, call.request.getText("waterid"), &March::id);
    require(march != marches.end(), Refusal::noSuchMarch);
    require(march->stage != March::home, Refusal::marchReturns);
    const int item = call.request.getInt("itemid");
    // For an army that has arrived, only the way there counts, not the time it has stood guard.
    // One that marched 90 seconds can be called back without a horn even hours later.
    const std::int64_t way = std::min(call.world.now, march->arrivalTime) - march->startTime;
    require(item == warHorn || way <= earshotSeconds, Refusal::marchIsTooFar);
    // A horn that was chosen is blown and used up even within earshot; other items are not
    // touched.
    if (item == warHorn)
    {
        useItem(call, item);
    }
    turnBack(call.world, call.lord, *march);
    announce(call.world, call.lord, {Change::city, Change::heroes, Change::items});
}

/// Nobody leaves the city for it: /operator/march?lord=Wendel&x=512&y=498&seconds=60
void sendNobody(const WebCall& call)
{
    constexpr int last = 999;
    constexpr int day = 24 * 3600;
    Lord& lord = call.lord();
    const int seconds = call.number("seconds", 1, day);
    // Skips the checks of sendArmy and takes no soldiers from the city. Its troop list stays
    // empty, which the battle code counts as nobody.
    lord.cities.front().states.get<Marches>().marches.push_back(
        {.id = "MA" + std::to_string(call.world.nextId()),
         .mission = Mission::attackCamp,
         .stage = March::outward,
         .target = cellAt(call.number("x", 1, last), call.number("y", 1, last)),
         .startTime = call.world.now,
         .arrivalTime = call.world.now + seconds,
         .seconds = seconds});
    announce(call.world, lord, {Change::city});
}

} // namespace

Feature marches()
{
    // Both sending requests share one handler, as the mission comes from the type in the request.
    return {.name = "marches",
            .answers = {{ProtocolCode::GetMarchInfo, estimateMarch},
                        {ProtocolCode::CreatArmy, sendArmy},
                        {ProtocolCode::AttackStrongHold, sendArmy},
                        {ProtocolCode::GetArmyList, listMarches},
                        {ProtocolCode::RecallArmy, callBack},
                        {ProtocolCode::SpeedArmy, hurryMarch}},
            .start = start,
            .grow = grow,
            .turn = moveArmies,
            .nextTurn = nextMove,
            .commands = {{"march", sendNobody}}};
}

} // namespace practice
