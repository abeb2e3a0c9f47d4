/*
 * Answers the game's request for the state of five activities, and pushes the same record unasked
 * through showIcons(). Both ways share describe(), which works out the states anew each time, so
 * nothing is stored here. The operator's command changes a lord's progress only through the set
 * functions of the boxes, the seven days, the sign-ins and the daily points.
 */
#include "server/features/activities/Activities.h"

#include "module/activity/ActivityId.h"
#include "net/ProtocolCode.h"
#include "server/features/activities/DailyActivities.h"
#include "server/features/activities/OnlineBoxes.h"
#include "server/features/activities/SevenDays.h"
#include "server/features/activities/SignIns.h"

namespace practice
{

namespace
{

void describe(const Lord& lord, Record& reply)
{
    std::vector<Record> states;
    for (const int id : {ID_ONLINE, ID_SEVEN_DAY, ID_SIGN, ID_DAILY_ACTIVE, ID_OTHER_ACTIVITY})
    {
        // Only the seven days can be over: their state turns 0 once all seven gifts are received.
        // The other four stay at 1.
        const bool isOver = id == ID_SEVEN_DAY && hasAllSevenGifts(lord);
        states.push_back(Record::defaults("activityState").set("id", id).set("state", isOver ? 0 : 1));
    }
    reply.set("states", std::move(states));
}

void show(Call& call)
{
    describe(call.lord, call.reply.body);
}

/// /operator/activity?lord=Wendel&box=2&day=3&points=45: which box is next, how many days the lord has been
/// here, and how many points they have today.
void change(const WebCall& call)
{
    Lord& lord = call.lord();
    if (call.query.contains("box"))
    {
        setOnlineBox(call.world, lord, call.number("box", 0, 4));
    }
    // One number moves both counters: day=3 makes this the lord's third day and today's sign-in
    // the third.
    if (call.query.contains("day"))
    {
        const int day = call.number("day", 1, 1000);
        setSevenDays(call.world, lord, day);
        setSignIns(call.world, lord, day);
    }
    if (call.query.contains("points"))
    {
        setActivityPoints(call.world, lord, call.number("points", 0, 1000));
    }
}

} // namespace

void showIcons(World& world, const Lord& lord)
{
    Message message = Message::reply(ProtocolCode::ACTIVITY_STATE);
    describe(lord, message.body);
    world.push(lord, std::move(message));
}

Feature activities()
{
    return {.name = "activities",
            .answers = {{ProtocolCode::ACTIVITY_STATE, show}},
            .commands = {{"activity", change}}};
}

} // namespace practice
