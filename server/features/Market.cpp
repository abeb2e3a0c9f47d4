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

/// The numbers under which resources are sold.
constexpr std::array<int, resourceCount> wares{45, 46, 47, 48};

void showRate(Call& call)
{
    call.reply.body.set("type", call.request.getInt("type"))
        .set("rate", resourcesForOne)
        .set("min", 1)
        .set("max", mostAtOnce);
}

void buyResource(Call& call)
{
    const auto ware = std::ranges::find(wares, call.request.getInt("itemid"));
    const int count = call.request.getInt("count");
    require(ware != wares.end(), Refusal::noSuchWare);
    require(count > 0 && count <= mostAtOnce, Refusal::tooManyResources);
    require(count <= call.lord.premium, Refusal::tooLittlePremium);
    City& city = call.city();
    economy::gather(city, call.world.now);
    economy::receive(city, static_cast<Resource>(ware - wares.begin()), count * resourcesForOne);
    call.lord.premium -= count;
    call.reply.body.set("itemid", *ware).set("restcount", mostAtOnce).set("rcash", call.lord.premium);
    announce(call.world, call.lord, {Change::city, Change::balance});
}

} // namespace

Feature market()
{
    return {.name = "market",
            .answers = {{ProtocolCode::BuyResource, buyResource}, {ProtocolCode::GetRcashResRate, showRate}}};
}

} // namespace practice
