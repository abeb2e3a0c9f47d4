#include "server/features/Marches.h"

#include "config/BuildingDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Items.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <ranges>

namespace practice
{

namespace
{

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

Record describe(const City& city, const March& march)
{
    const std::int64_t seconds = march.arrivalTime - march.startTime;
    return Record::defaults(*Schema::ins().find("simplearmy"))
        .set("waterid", march.id)
        .set("cityid", city.id)
        .set("targetcityid", city.id)
        .set("targetcityname", city.name)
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
        marches.push_back(describe(city, march));
    }
    call.reply.body.set("simplearmys", std::move(marches));
}

/// An ensign takes its share of the way that is left.
void hurryMarch(Call& call)
{
    std::vector<March>& marches = call.city().states.get<Marches>().marches;
    const auto march = std::ranges::find(marches, call.request.getText("waterid"), &March::id);
    require(march != marches.end(), Refusal::marchIsHome);
    const int item = call.request.getInt("itemid");
    const int percent = useItem(call, item, "marchSpeedup").amount;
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

/// Lets the troops that have arrived into the city.
void bringHome(World& world, const Lord& lord, City& city)
{
    const auto isHome = [&world](const March& march) { return march.arrivalTime <= world.now; };
    std::vector<March>& marches = city.states.get<Marches>().marches;
    for (const March& march : marches | std::views::filter(isHome))
    {
        economy::gather(city, march.arrivalTime);
        std::ranges::transform(city.armies, march.troops, city.armies.begin(), std::plus());
        announce(world, lord, {Change::city});
    }
    std::erase_if(marches, isHome);
}

void turn(World& world)
{
    forEachCity(world, [&world](const Lord& lord, City& city) { bringHome(world, lord, city); });
}

std::int64_t nextArrival(const World& world)
{
    std::int64_t next = never;
    forEachCity(world,
                [&next](const Lord&, const City& city)
                {
                    for (const March& march : city.states.get<Marches>().marches)
                    {
                        next = std::min(next, march.arrivalTime);
                    }
                });
    return next;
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
            .nextTurn = nextArrival};
}

} // namespace practice
