/*
 * Carries resources between two cities of a lord once a day, without the player. plan checks an
 * order and stores it in the lord's saved Transports; nothing leaves a city until the departure.
 * When the time comes, turn lets depart move the goods, set the next departure a day later and
 * take one from the days left, and a transport with none left is removed. nextTurn gives the
 * earliest departure over all lords.
 */
#include "server/features/Transports.h"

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

std::vector<Transport>& transportsOf(Lord& lord)
{
    return lord.states.get<Transports>().transports;
}

// Null if the lord has no city with this id: plan refuses such an order, depart moves nothing.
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
    // % keeps the sign in C++, so a day is added before the second one. With wanted 90,000 and now
    // 100,000, -10,000 becomes 76,400, and the departure is at 176,400, the same time of day as
    // 90,000.
    const std::int64_t wait = ((wanted - now) % day + day) % day;
    // An order for this very second waits a full day, so the result is later than now.
    return now + (wait == 0 ? day : wait);
}

void plan(Call& call)
{
    constexpr int longest = 7;
    const Message& order = call.request;
    Transport transport{.resource = resourceOfBit(order.getInt("iresure"), Refusal::wrongTransportAmount),
                        .amount = order.getInt("iamunt"),
                        .from = order.getInt("fromcity"),
                        .to = order.getInt("tocity"),
                        .days = order.getInt("days")};
    require(findCity(call.lord, transport.from) && findCity(call.lord, transport.to), Refusal::notTwoCities);
    require(transport.from != transport.to, Refusal::sameCity);
    require(transport.amount > 0 && transport.amount <= largestLoad(call.lord),
            Refusal::wrongTransportAmount);
    require(transport.days >= 1 && transport.days <= longest, Refusal::wrongTransportDays);
    require(order.getInt("time") > 0, Refusal::wrongDeparture);
    std::vector<Transport>& planned = transportsOf(call.lord);
    const int allowed = vipLevels[vipLevelOf(call.lord.paidCents)].transports;
    require(static_cast<int>(planned.size()) < allowed, Refusal::tooManyTransports);
    transport.id = call.world.nextId();
    transport.departure = nextDeparture(order.getInt("time"), call.world.now);
    planned.push_back(transport);
}

void cancel(Call& call)
{
    // The game sends the id as text. Comparing texts means that one which is no number simply
    // matches nothing.
    const std::string& id = call.request.getText("orderid");
    const auto count = std::erase_if(transportsOf(call.lord), [&id](const Transport& transport)
                                     { return std::to_string(transport.id) == id; });
    require(count > 0, Refusal::noSuchTransport);
}

void list(Call& call)
{
    std::vector<Record> records;
    for (const Transport& transport : transportsOf(call.lord))
    {
        records.push_back(Record("autotrafficiteminfo")
                              .set("ver", 1)
                              .set("orderid", std::to_string(transport.id))
                              .set("iResourId", bitOf(transport.resource))
                              .set("iAmount", transport.amount)
                              .set("fromcity", transport.from)
                              .set("tocity", transport.to)
                              .set("time", transport.departure + clockAhead));
    }
    call.reply.body.set("autotrafficitems", std::move(records));
}

/// Takes what is there when the stores hold less than was ordered.
void depart(World& world, Lord& lord, Transport& transport)
{
    City* const from = findCity(lord, transport.from);
    City* const to = findCity(lord, transport.to);
    if (from && to)
    {
        // Both cities are gathered up to now before their stocks are read and changed.
        economy::gather(*from, world.now);
        economy::gather(*to, world.now);
        const double load = std::min<double>(transport.amount, from->stock[transport.resource]);
        from->stock[transport.resource] -= load;
        to->stock[transport.resource] += load; // Also into full stores: nothing is thrown away.
        announce(world, lord, {Change::city});
    }
    // Also when one of the cities is gone: the day is used up all the same. Adding to the old
    // departure instead of now keeps the time of day even if the turn came late.
    transport.departure += day;
    --transport.days;
}

void turn(World& world)
{
    for (auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            // Ends the whole loop, so it relies on world.lords giving the players before the
            // neighbours.
            return;
        }
        std::vector<Transport>& planned = transportsOf(lord);
        for (Transport& transport : planned)
        {
            // One trip for each call. A transport several days behind stays due, and nextTurn
            // gives its past departure.
            if (transport.departure <= world.now)
            {
                depart(world, lord, transport);
            }
        }
        // Erased after the loop, which would break if its vector changed. plan demands at least
        // one day and each departure takes one, so 0 is reached exactly.
        std::erase_if(planned, [](const Transport& transport) { return transport.days == 0; });
    }
}

std::int64_t nextTurn(const World& world)
{
    std::int64_t next = never;
    for (const auto& [id, lord] : world.lords)
    {
        for (const Transport& transport : lord.states.get<Transports>().transports)
        {
            next = std::min(next, transport.departure);
        }
    }
    return next;
}

} // namespace

Feature transports()
{
    return {.name = "transports",
            .answers = {{ProtocolCode::CreateAutoTraffic, plan},
                        {ProtocolCode::CancelAutoTraffic, cancel},
                        {ProtocolCode::GetAutoTrafficItems, list}},
            .turn = turn,
            .nextTurn = nextTurn};
}

} // namespace practice
