#include "server/features/Convoys.h"

#include "config/BuildingDefine.h"
#include "config/MarketLimits.h"
#include "config/VipLevels.h"
#include "net/ProtocolCode.h"
#include "server/features/Goods.h"
#include "server/world/Economy.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr std::int64_t day = 24 * 3600;
constexpr int clockAhead = 8 * 3600; ///< The game takes this off again.

std::vector<Convoy>& convoysOf(Lord& lord)
{
    return lord.states.get<Convoys>().convoys;
}

City* findCity(Lord& lord, int id)
{
    const auto city = std::ranges::find(lord.cities, id, &City::id);
    return city == lord.cities.end() ? nullptr : &*city;
}

/// The game shows the limit of the city that its player is in, whichever city the goods leave.
int largestLoad(const Lord& lord)
{
    int most = 0;
    for (const City& city : lord.cities)
    {
        const int level = economy::levelOf(city, BuildingDefine::Marketplace);
        most = std::max(most, MarketLimits(level).goodsInTransport);
    }
    return most;
}

/// The game reads the time off the device, whose clock may be wrong: only the time of the day counts.
std::int64_t nextDeparture(std::int64_t wanted, std::int64_t now)
{
    const std::int64_t wait = ((wanted - now) % day + day) % day;
    return now + (wait == 0 ? day : wait);
}

void plan(Call& call)
{
    constexpr int longest = 7;
    const Message& order = call.request;
    Convoy convoy{.resource = resourceOfBit(order.getInt("iresure"), Refusal::wrongTransportAmount),
                  .amount = order.getInt("iamunt"),
                  .from = order.getInt("fromcity"),
                  .to = order.getInt("tocity"),
                  .days = order.getInt("days")};
    require(findCity(call.lord, convoy.from) && findCity(call.lord, convoy.to), Refusal::notTwoCities);
    require(convoy.from != convoy.to, Refusal::sameCity);
    require(convoy.amount > 0 && convoy.amount <= largestLoad(call.lord), Refusal::wrongTransportAmount);
    require(convoy.days >= 1 && convoy.days <= longest, Refusal::wrongTransportDays);
    require(order.getInt("time") > 0, Refusal::wrongDeparture);
    std::vector<Convoy>& planned = convoysOf(call.lord);
    const int allowed = vipLevels[vipLevelOf(call.lord.paidCents)].transports;
    require(static_cast<int>(planned.size()) < allowed, Refusal::tooManyTransports);
    convoy.id = call.world.nextId();
    convoy.departure = nextDeparture(order.getInt("time"), call.world.now);
    planned.push_back(convoy);
}

void cancel(Call& call)
{
    const std::string& id = call.request.getText("orderid");
    const auto count = std::erase_if(convoysOf(call.lord),
                                     [&id](const Convoy& convoy) { return std::to_string(convoy.id) == id; });
    require(count > 0, Refusal::noSuchTransport);
}

void list(Call& call)
{
    std::vector<Record> records;
    for (const Convoy& convoy : convoysOf(call.lord))
    {
        records.push_back(Record::defaults("autotrafficiteminfo")
                              .set("orderid", std::to_string(convoy.id))
                              .set("iResourId", bitOf(convoy.resource))
                              .set("iAmount", convoy.amount)
                              .set("fromcity", convoy.from)
                              .set("tocity", convoy.to)
                              .set("time", convoy.departure + clockAhead));
    }
    call.reply.body.set("autotrafficitems", std::move(records));
}

/// Takes what is there when the stores hold less than was ordered.
void depart(World& world, Lord& lord, Convoy& convoy)
{
    City* const from = findCity(lord, convoy.from);
    City* const to = findCity(lord, convoy.to);
    if (from && to)
    {
        economy::gather(*from, world.now);
        economy::gather(*to, world.now);
        const double load = std::min<double>(convoy.amount, from->stock[convoy.resource]);
        from->stock[convoy.resource] -= load;
        economy::store(*to, static_cast<Resource>(convoy.resource), load);
        announce(world, lord, {Change::city});
    }
    convoy.departure += day;
    --convoy.days;
}

void turn(World& world)
{
    for (auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            return;
        }
        std::vector<Convoy>& planned = convoysOf(lord);
        for (Convoy& convoy : planned)
        {
            if (convoy.departure <= world.now)
            {
                depart(world, lord, convoy);
            }
        }
        std::erase_if(planned, [](const Convoy& convoy) { return convoy.days == 0; });
    }
}

std::int64_t nextTurn(const World& world)
{
    std::int64_t next = never;
    for (const auto& [id, lord] : world.lords)
    {
        for (const Convoy& convoy : lord.states.get<Convoys>().convoys)
        {
            next = std::min(next, convoy.departure);
        }
    }
    return next;
}

} // namespace

Feature convoys()
{
    return {.name = "convoys",
            .answers = {{ProtocolCode::CreateAutoTraffic, plan},
                        {ProtocolCode::CancelAutoTraffic, cancel},
                        {ProtocolCode::GetAutoTrafficItems, list}},
            .turn = turn,
            .nextTurn = nextTurn};
}

} // namespace practice
