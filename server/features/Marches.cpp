/*
 * Moves troops on the map through time. Each city keeps its own marches, and a march that is under
 * way turns home when its stage ends, then gives its troops back to the city and is erased. The
 * turn works off all ends that are due, earliest first, and nextEnd tells when the next one comes.
 * Both take the moment from endOfStage, so they agree on when a march is due.
 */
#include "server/features/Marches.h"

#include "config/BuildingDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Items.h"
#include "server/world/Economy.h"
#include "server/world/Land.h"
#include "server/world/March.h"

#include <algorithm>
#include <ranges>

namespace practice
{

namespace
{

// The values are ids of units and follow one another from the lowest, so the order of the names
// matters.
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
    // The first entry names its type, from which that of the list is deduced; the bare pairs could
    // not give it.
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

// With a single city, first and last are the same, and each kind of unit there grows by 2100.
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

/// The moment at the target counts as a part of the way there, so that games show what happens.
std::int64_t endOfStage(const March& march)
{
    constexpr int momentAtTarget = 6;
    // An arrival at 100 ends the way out at 106, but the way home at 100.
    return march.arrivalTime + (march.stage == March::outward ? momentAtTarget : 0);
}

Record describe(Call& call, const City& city, const March& march)
{
    constexpr int outbound = 1;
    constexpr int returning = 5;
    // A length, not a moment: a march from 1000 to 1060 sends 60 in both fields. A target where
    // nobody lives gives empty names and the id 0.
    const std::int64_t seconds = march.arrivalTime - march.startTime;
    const Residence target = residenceAt(call.world, zoneOf(call.lord.id), march.target);
    return Record::defaults(*Schema::ins().find("simplearmy"))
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
    // All checks on the march come before useItem, so a refused request costs no item.
    require(march->arrivalTime > call.world.now && march->stage != March::guarding, Refusal::marchHasArrived);
    const int item = call.request.getInt("itemid");
    const int percent = useItem(call, item, "marchSpeedup").amount;
    // The cut is rounded down: 30 percent of 7 seconds takes 2 and leaves 5. March::seconds stays
    // as it was, so a hurried way out does not shorten the way home.
    march->arrivalTime -= (march->arrivalTime - call.world.now) * percent / 100;
    const int rest = call.lord.items[item];
    call.reply.body.set("itemid", item).set("residual", rest).set("leftusecount", rest);
    announce(call.world, call.lord, {Change::items});
}

/// Everybody who is out is on the way home already.
void callBack(Call&)
{
    throw Refusal::noSuchMarch;
}

void turnHome(March& march)
{
    // Must come first, as endOfStage reads the stage and the arrival that change below. A way of
    // 60 seconds that arrives at 160 starts back at 166 and is home at 226, even when the turn
    // runs later.
    march.startTime = endOfStage(march);
    march.stage = March::home;
    march.arrivalTime = march.startTime + march.seconds;
}

/// Lets the troops that have arrived into the city.
void bringHome(World& world, City& city, const March& march)
{
    // Runs before the troops are added, so what it reckons up to now does not include them.
    economy::gather(city, world.now);
    std::ranges::transform(city.armies, march.troops, city.armies.begin(), std::plus());
}

struct Due
{
    Lord* lord = nullptr;
    City* city = nullptr;
    std::size_t index = 0; ///< Of the march among the city's.
    // Stays so when nobody marches, which ends the loop in turn.
    std::int64_t time = never;
};

/// The march that ends a stage before all others.
Due findNext(World& world)
{
    Due next;
    forEachCity(world,
                [&next](Lord& lord, City& city)
                {
                    const std::vector<March>& marches = std::as_const(city.states).get<Marches>().marches;
                    for (std::size_t i = 0; i < marches.size(); ++i)
                    {
                        if (endOfStage(marches[i]) < next.time)
                        {
                            next = {&lord, &city, i, endOfStage(marches[i])};
                        }
                    }
                });
    return next;
}

void turn(World& world)
{
    // Searches anew after each step, since erasing shifts the indexes and a march that turns home
    // gets a new end, which may be due as well. If a 60-second way out arrives at 100 and the turn
    // runs at 200, the march turns at 106 and is home at 166, all in this call.
    for (Due due = findNext(world); due.time <= world.now; due = findNext(world))
    {
        std::vector<March>& marches = due.city->states.get<Marches>().marches;
        March& march = marches[due.index];
        if (march.stage == March::home)
        {
            // Before the erasing, as march refers into the vector.
            bringHome(world, *due.city, march);
            marches.erase(marches.begin() + static_cast<std::ptrdiff_t>(due.index));
        }
        else
        {
            turnHome(march);
        }
        announce(world, *due.lord, {Change::city});
    }
}

// At exactly this moment turn finds the march due. Without marches it is never.
std::int64_t nextEnd(const World& world)
{
    std::int64_t next = never;
    forEachCity(world,
                [&next](const Lord&, const City& city)
                {
                    for (const March& march : city.states.get<Marches>().marches)
                    {
                        next = std::min(next, endOfStage(march));
                    }
                });
    return next;
}

/// Nobody leaves the city for it: /operator/march?lord=Wendel&x=512&y=498&seconds=60
void sendNobody(const WebCall& call)
{
    constexpr int last = 999;
    constexpr int day = 24 * 3600;
    Lord& lord = call.lord();
    const int seconds = call.number("seconds", 1, day);
    // No troops are set, so none are added on the return. The seconds are kept for the way home.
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
    return {.name = "marches",
            .answers = {{ProtocolCode::GetArmyList, listMarches},
                        {ProtocolCode::RecallArmy, callBack},
                        {ProtocolCode::SpeedArmy, hurryMarch}},
            .start = start,
            .grow = grow,
            .turn = turn,
            .nextTurn = nextEnd,
            .commands = {{"march", sendNobody}}};
}

} // namespace practice
