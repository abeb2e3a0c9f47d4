/*
 * Sells resources in lots of 1000 for one premium each, limited per request, per day and by the
 * room in the city's stores. What a lord bought is kept in the lord's saved states with its day,
 * and both handlers reach it through one function that starts the count anew on another day. A
 * purchase passes its checks before stock, balance and count change.
 */
#include "server/features/Market.h"

#include "net/ProtocolCode.h"
#include "server/world/Economy.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr int resourcesForOne = 1000;
constexpr int mostAtOnce = 200;
constexpr int mostInADay = 1000;

/// What a lord has bought on that day.
struct ResourcePurchases
{
    std::int64_t day = 0;
    int count = 0;

    SAVED_FIELDS(ResourcePurchases, day, count)
};

ResourcePurchases& purchasesToday(const Call& call)
{
    // A reference into the lord's states, so that adding to its count changes what is saved.
    ResourcePurchases& purchases = call.lord.states.get<ResourcePurchases>();
    if (purchases.day != dayOf(call.world))
    {
        purchases = {.day = dayOf(call.world)};
    }
    return purchases;
}

/// The numbers under which resources are sold.
constexpr std::array<int, resourceCount> wares{45, 46, 47, 48};

void showRate(Call& call)
{
    call.reply.body.set("type", call.request.getInt("type"))
        .set("rate", resourcesForOne)
        .set("min", 1)
        .set("max", mostInADay - purchasesToday(call).count);
}

int roomFor(const City& city, Resource resource)
{
    return static_cast<int>(std::max(economy::capacity(city) - city.stock[resource], 0.0));
}

/// Sells only what finds room; the last lot may fit in part.
void buyResource(Call& call)
{
    // The place in wares becomes the Resource, so both must keep the same order.
    const auto ware = std::ranges::find(wares, call.request.getInt("itemid"));
    const int count = call.request.getInt("count");
    require(ware != wares.end(), Refusal::noSuchWare);
    const auto resource = static_cast<Resource>(ware - wares.begin());
    City& city = call.city();
    economy::gather(city, call.world.now);
    const int room = roomFor(city, resource);
    require(count > 0 && count <= mostAtOnce, Refusal::tooManyResources);
    require(room > 0, Refusal::storesFull);
    // Rounds up: with room for 2500 and a count of 5, (2500 + 999) / 1000 gives 3 lots. The lord
    // pays for 3, and the day's limit counts 3.
    const int sold = std::min(count, (room + resourcesForOne - 1) / resourcesForOne);
    int& bought = purchasesToday(call).count;
    require(sold <= mostInADay - bought, Refusal::tooManyResources);
    require(sold <= call.lord.premium, Refusal::tooLittlePremium);
    economy::receive(city, resource, sold * resourcesForOne);
    call.lord.premium -= sold;
    bought += sold;
    call.reply.body.set("itemid", *ware)
        .set("restcount", mostInADay - bought)
        .set("rcash", call.lord.premium);
    announce(call.world, call.lord, {Change::city, Change::balance});
}

} // namespace

Feature market()
{
    return {.name = "market",
            .answers = {{ProtocolCode::BuyResource, buyResource}, {ProtocolCode::GetRcashResRate, showRate}}};
}

} // namespace practice
