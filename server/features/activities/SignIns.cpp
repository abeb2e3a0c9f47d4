/*
 * Grants one reward a day from a run of five that starts over. Two values are saved, how many
 * rewards were received and on which day the last one was. The place in the run and whether
 * today's reward is still waiting both follow from them. As the place depends on rewards and not
 * on the calendar, a missed day leaves it where it was.
 */
#include "server/features/activities/SignIns.h"

#include "conf/GameDefine.h"
#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"
#include "server/features/activities/Activities.h"

#include <array>

namespace practice
{

namespace
{

struct SignIns
{
    int received = 0; ///< Rewards, ever.
    std::int64_t lastDay = 0;

    SAVED_FIELDS(SignIns, received, lastDay)
};

constexpr int coin = GameDefine::AwardType_Coin;
constexpr int item = GameDefine::AwardType_Item;

/// Of a run.
constexpr std::array<std::array<Prize, 2>, 5> rewards{{
    {{{coin, 0, 50}, {item, 183, 1}}},  // Fertilizer.
    {{{coin, 0, 100}, {item, 107, 1}}}, // A note for the drill master.
    {{{coin, 0, 150}, {item, 120, 1}}}, // A War Ensign.
    {{{coin, 0, 200}, {item, 126, 1}}}, // An energy drink.
    {{{coin, 0, 300}, {item, ItemDefine::LuckyCard, 1}}},
}};

bool isReceived(const World& world, const Lord& lord)
{
    return lord.states.get<SignIns>().lastDay == dayOf(world);
}

/// Today's place in the run, counted from 1.
int placeOf(const World& world, const Lord& lord)
{
    // Today's reward is taken off again, so that the place stays the same all day. With 6 received
    // it is 6 % 5 + 1 = 2, and after receiving, 7 - 1 leads to 2 again.
    const int before = lord.states.get<SignIns>().received - (isReceived(world, lord) ? 1 : 0);
    return before % static_cast<int>(rewards.size()) + 1;
}

void describe(const World& world, const Lord& lord, Record& reply)
{
    reply.set("day", placeOf(world, lord)).set("signEnable", isReceived(world, lord) ? 0 : 1);
}

void show(Call& call)
{
    describe(call.world, call.lord, call.reply.body);
}

void receive(Call& call)
{
    const int place = placeOf(call.world, call.lord);
    // Has to be asked separately: the place doesn't change on receiving, so a second request would
    // still name the right day.
    require(!isReceived(call.world, call.lord), alreadyReceived);
    require(call.request.getInt("day") == place, nothingToReceive);
    SignIns& signIns = call.lord.states.get<SignIns>();
    // The old count is read before the assignment replaces it. Setting the day closes today's
    // reward.
    signIns = {.received = signIns.received + 1, .lastDay = dayOf(call.world)};
    call.reply.body.set("prizes", grantAll(call.world, call.lord, rewards.at(place - 1)));
}

} // namespace

void setSignIns(World& world, Lord& lord, int day)
{
    // Leaving lastDay at 0 makes today's reward wait again. Day 8 stores 7 received, which is
    // place 7 % 5 + 1 = 3.
    lord.states.get<SignIns>() = {.received = day - 1};
    Message message = Message::reply(ProtocolCode::ACTIVITY_SIGN_INFO);
    describe(world, lord, message.body);
    world.push(lord, std::move(message));
}

Feature signIns()
{
    return {.name = "signIns",
            .answers = {{ProtocolCode::ACTIVITY_SIGN_INFO, show},
                        {ProtocolCode::ACTIVITY_SIGN_RECEIVE, receive}}};
}

} // namespace practice
