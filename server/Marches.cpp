/*
 * Shows a city's marches, shortens them with items, and lets arrived troops back into the city.
 * Marches live in city.marches with a start and an arrival time; hurrying only moves the arrival,
 * and bringHome later compares it with the world's clock to merge the troops and drop the march.
 */
#include "server/Marches.h"

#include "net/ProtocolCode.h"
#include "server/Items.h"
#include "server/Lords.h"

#include <algorithm>

namespace practice
{

namespace
{

Record describe(const City& city, const March& march)
{
    // Both time fields sent below carry this duration, not a moment: a march from 1000 to 1600
    // reports 600.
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
    for (const March& march : city.marches)
    {
        marches.push_back(describe(city, march));
    }
    call.reply.body.set("simplearmys", std::move(marches));
}

/// An ensign takes its share of the way that is left.
void hurryMarch(Call& call)
{
    City& city = call.city();
    const auto march = std::ranges::find(city.marches, call.request.getText("waterid"), &March::id);
    // The march is checked before the item is used, so an unknown id costs nothing.
    require(march != city.marches.end(), Refusal::marchIsHome);
    const int item = call.request.getInt("itemid");
    const int percent = useItem(call.lord, item, "marchSpeedup").amount;
    // With 600 seconds left, 50 percent takes off 300. Multiplying before dividing matters, since
    // percent / 100 alone would be 0 for anything below 100.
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

} // namespace

void bringHome(World& world, const Lord& lord, City& city)
{
    for (const March& march : city.marches)
    {
        if (march.arrivalTime <= world.now)
        {
            // Troops are added to the armies position by position, so both lists must use the same
            // order of troop types.
            std::ranges::transform(city.armies, march.troops, city.armies.begin(), std::plus());
            announce(world, lord, {Change::city});
        }
    }
    // The condition has to match the one in the loop above: a march merged but not erased would
    // bring its troops home again on the next call.
    std::erase_if(city.marches, [&world](const March& march) { return march.arrivalTime <= world.now; });
}

Answers marchAnswers()
{
    return {{ProtocolCode::GetArmyList, listMarches},
            {ProtocolCode::RecallArmy, callBack},
            {ProtocolCode::SpeedArmy, hurryMarch}};
}

} // namespace practice
