/*
 * Lets a lord fetch seven gifts, each once and in whatever order, as soon as its day is reached.
 * Only the first day and a mark for each gift are saved; the present day is worked out from the
 * first. start() therefore has to note that day before the count means anything. With the last
 * gift received the icons are pushed again, as this activity is then over.
 */
#include "server/features/activities/SevenDays.h"

#include "conf/GameDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"
#include "server/features/activities/Activities.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr int coin = GameDefine::AwardType_Coin;
constexpr int item = GameDefine::AwardType_Item;

/// Each is better than the last.
constexpr std::array<std::array<Prize, 2>, 7> gifts{{
    {{{coin, 0, 100}, {item, 101, 2}}},  // Beginner Tokens.
    {{{coin, 0, 200}, {item, 102, 2}}},  // Primary Tokens.
    {{{coin, 0, 400}, {item, 103, 2}}},  // Intermediate Tokens.
    {{{coin, 0, 800}, {item, 104, 2}}},  // Senior Tokens.
    {{{coin, 0, 1500}, {item, 105, 1}}}, // Master Tokens.
    {{{coin, 0, 3000}, {item, 106, 1}}}, // Ultimate Tokens.
    {{{coin, 0, 6000}, {item, 167, 1}}}, // A chest with shards of a hero.
}};

struct SevenDays
{
    std::int64_t firstDay = 0;
    // 0 waits, 1 is received. The gift for day 1 is at index 0.
    std::array<int, gifts.size()> received{};

    SAVED_FIELDS(SevenDays, firstDay, received)
};

/// Counted from 1, for ever.
int daysOf(const World& world, const Lord& lord)
{
    // The first day itself is 1: begun on day 100, day 102 gives 2 + 1 = 3.
    return static_cast<int>(dayOf(world) - lord.states.get<SevenDays>().firstDay) + 1;
}

void start(World& world, Lord& lord)
{
    lord.states.get<SevenDays>().firstDay = dayOf(world);
}

void describe(const World& world, const Lord& lord, Record& reply)
{
    const auto& received = lord.states.get<SevenDays>().received;
    reply.set("day", daysOf(world, lord)).set("boxs", std::vector(received.begin(), received.end()));
}

void show(Call& call)
{
    describe(call.world, call.lord, call.reply.body);
}

void receive(Call& call)
{
    const int day = call.request.getInt("day");
    // Days go on after the seventh, gifts don't: on day 30 those from 1 to 7 can be fetched.
    const int reached = std::min(daysOf(call.world, call.lord), static_cast<int>(gifts.size()));
    // Keeps the index below within the array; 0 and negative days are refused, too.
    require(day >= 1 && day <= reached, nothingToReceive);
    int& isReceived = call.lord.states.get<SevenDays>().received.at(day - 1);
    require(isReceived == 0, alreadyReceived);
    // Marked before hasAllSevenGifts() looks, or the seventh gift would not count.
    isReceived = 1;
    call.reply.body.set("prizes", grantAll(call.world, call.lord, gifts.at(day - 1)));
    if (hasAllSevenGifts(call.lord))
    {
        showIcons(call.world, call.lord);
    }
}

} // namespace

bool hasAllSevenGifts(const Lord& lord)
{
    return std::ranges::count(lord.states.get<SevenDays>().received, 0) == 0;
}

void setSevenDays(World& world, Lord& lord, int day)
{
    // The inverse of daysOf(): for day 3 on day 200 the first is 198, and 200 - 198 + 1 = 3. Gifts
    // already received stay received.
    lord.states.get<SevenDays>().firstDay = dayOf(world) - day + 1;
    Message message = Message::reply(ProtocolCode::ACTIVITY_SEVEN_DAY_INFO);
    describe(world, lord, message.body);
    world.push(lord, std::move(message));
}

Feature sevenDays()
{
    return {.name = "sevenDays",
            .answers = {{ProtocolCode::ACTIVITY_SEVEN_DAY_INFO, show},
                        {ProtocolCode::ACTIVITY_SEVEN_DAY_RECEIVE, receive}},
            .start = start};
}

} // namespace practice
