/*
 * Hands out four boxes a day, one after the other, with their contents from the table of rewards.
 * All that is kept for a lord is the next box and the day it belongs to. Requests and the operator
 * both reach it through nextBoxOf(), which begins again at box 0 when the day has changed.
 */
#include "server/features/activities/OnlineBoxes.h"

#include "conf/GameDefine.h"
#include "config/ActConfig.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"
#include "server/features/activities/Activities.h"

#include <array>

namespace practice
{

namespace
{

struct OnlineBoxes
{
    std::int64_t day = 0; ///< When the lord opened one.
    int next = 0;

    SAVED_FIELDS(OnlineBoxes, day, next)
};

/// Where the table of rewards has them.
constexpr std::array contents{0, ActConfig::DayCountDown_5, ActConfig::DayCountDown_15,
                              ActConfig::DayCountDown_30};

// Returns a reference into the lord's state, so that callers can change the number in place. The
// new day is noticed here, at the first access, and so even show() may write.
int& nextBoxOf(const World& world, Lord& lord)
{
    OnlineBoxes& boxes = lord.states.get<OnlineBoxes>();
    if (boxes.day != dayOf(world))
    {
        boxes = {.day = dayOf(world)};
    }
    return boxes.next;
}

Prize prizeOf(const ActRewardVO& reward)
{
    // The index is the table's subtype of a resource, the value the type that a prize needs: 1
    // becomes food, 4 iron. The 0 only fills the unused first place.
    constexpr std::array resources{
        0, int(GameDefine::AwardType_Resource_Food), int(GameDefine::AwardType_Resource_Wood),
        int(GameDefine::AwardType_Resource_Stone), int(GameDefine::AwardType_Resource_Iron)};
    const bool isResource = reward.awardType == GameDefine::AwardType_Resource;
    return {reward.awardType, isResource ? resources.at(reward.awardSubType) : reward.awardSubType,
            reward.count};
}

void show(Call& call)
{
    call.reply.body.set("type", nextBoxOf(call.world, call.lord));
}

void open(Call& call)
{
    int& next = nextBoxOf(call.world, call.lord);
    const int wanted = call.request.getInt("type");
    // If box 2 is next, 1 was received and 3 is too early. Once next is 4, a request for 4 passes
    // here but fails below, as there are only four.
    require(wanted >= next, alreadyReceived);
    require(wanted == next && wanted < static_cast<int>(contents.size()), nothingToReceive);
    ++next;
    for (const ActRewardVO& reward : *ActConfig::ConfigMap().get(contents.at(wanted)))
    {
        grant(call.world, call.lord, prizeOf(reward));
    }
    call.reply.body.set("type", next);
}

} // namespace

void setOnlineBox(World& world, Lord& lord, int box)
{
    // Going through nextBoxOf() first sets the day to today; with an older day the next access
    // would put the box back to 0.
    nextBoxOf(world, lord) = box;
    Message message = Message::reply(ProtocolCode::TimeCountBoxShow);
    message.body.set("type", box);
    world.push(lord, std::move(message));
}

Feature onlineBoxes()
{
    return {.name = "onlineBoxes",
            .answers = {{ProtocolCode::TimeCountBoxShow, show}, {ProtocolCode::TimeCountBoxgetPrize, open}}};
}

} // namespace practice
