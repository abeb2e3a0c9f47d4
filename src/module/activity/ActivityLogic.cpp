#include "module/activity/ActivityLogic.h"

#include "conf/LogicEventType.h"
#include "config/ActiveDegreeConfig.h"
#include "module/activity/ActivityId.h"
#include "module/activity/award/AwardLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <utility>

void ActivityLogic::listen()
{
    addListener(LogicEventType::PLAYER_BELONGINGS, this, &ActivityLogic::reqActiveState);
    addListener(LogicEventType::NEW_DAY, this, &ActivityLogic::reqActiveState);
    addListener(LogicEventType::TIME_SECOND, this, &ActivityLogic::onSecond);
    addListener(ServerEventType::ACTIVITY_STATE, this, &ActivityLogic::ansActiveState);
    addListener(ServerEventType::LAST_ONLINE_TYPE, this, &ActivityLogic::ansLastOnlineType);
    addListener(ServerEventType::ONLINE_AWARD, this, &ActivityLogic::ansOnlineAward);
    addListener(ServerEventType::ACTIVITY_SEVEN_DAY_INFO, this, &ActivityLogic::ansSevenDayInfo);
    addListener(ServerEventType::ACTIVITY_SEVEN_DAY_RECEIVE, this, &ActivityLogic::ansSevenDayReceive);
    addListener(ServerEventType::ACTIVITY_SIGN_INFO, this, &ActivityLogic::ansSignInfo);
    addListener(ServerEventType::ACTIVITY_SIGN_RECEIVE, this, &ActivityLogic::ansSignReceive);
    addListener(ServerEventType::ACTIVITY_DAILY_ACTIVE_INFO, this, &ActivityLogic::ansDailyActiveInfo);
    addListener(ServerEventType::ACTIVITY_DAILY_ACTIVE_RECEIVE, this, &ActivityLogic::ansDailyActiveReceive);
    addListener(ServerEventType::ACTIVITY_LEVEL_UP, this, &ActivityLogic::onLevelUp);
}

void ActivityLogic::forget()
{
    running.clear();
    onlineBox = {};
    sevenDay.reset();
    sign.reset();
    dailyActive.reset();
}

void ActivityLogic::reqActiveState()
{
    MessageSender::ins().reqActiveState();
}

void ActivityLogic::reqLastOnlineType()
{
    MessageSender::ins().timeCountBoxShow();
}

void ActivityLogic::reqOnlineAward(int type)
{
    MessageSender::ins().getTimeCountBoxPrize(type);
}

void ActivityLogic::reqSevenDayInfo()
{
    MessageSender::ins().reqActiveSevenDayInfo();
}

void ActivityLogic::reqSevenDayReceive(int day)
{
    MessageSender::ins().reqActiveSevenDayReceive(day);
}

void ActivityLogic::reqSignInfo()
{
    MessageSender::ins().reqActiveSignInfo();
}

void ActivityLogic::reqSignReceive(int day)
{
    MessageSender::ins().reqActiveSignReceive(day);
}

void ActivityLogic::reqDailyActiveInfo()
{
    MessageSender::ins().lookDailyActiveRecord();
}

void ActivityLogic::reqDailyActiveReceive()
{
    MessageSender::ins().lookDailyActiveReward();
}

ActiveDegreeItemVO* ActivityLogic::getActDegreeItemById(int id)
{
    return ActiveDegreeConfig::ConfigMap().get(id);
}

void ActivityLogic::reqDetails(int activity)
{
    switch (activity)
    {
    case ID_ONLINE:
        reqLastOnlineType();
        break;
    case ID_SEVEN_DAY:
        reqSevenDayInfo();
        break;
    case ID_SIGN:
        reqSignInfo();
        break;
    case ID_DAILY_ACTIVE:
        reqDailyActiveInfo();
        break;
    default:
        break;
    }
}

void ActivityLogic::ansActiveState(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    for (const Record& activity : reply.getList("states"))
    {
        const int id = activity.getInt("id");
        const int state = activity.getInt("state");
        if (state == 1)
        {
            running.insert(id);
        }
        else if (state == 0)
        {
            running.erase(id);
        }
    }
    sendEvent(LogicEventType::ACTIVITY_STATE, reply);
    for (const int id : running)
    {
        reqDetails(id);
    }
}

void ActivityLogic::ansLastOnlineType(const Message& reply)
{
    if (reply.isSuccess())
    {
        onlineBox.start(reply.getInt("type"));
        sendEvent(LogicEventType::LAST_ONLINE_TYPE, reply);
    }
}

void ActivityLogic::ansOnlineAward(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    if (auto award = onlineBox.award())
    {
        AwardLogic::ins().celebrate(std::move(*award));
    }
    onlineBox.start(reply.getInt("type"));
    sendEvent(LogicEventType::ONLINE_AWARD, reply);
}

template<class Info>
void ActivityLogic::keep(std::optional<Info>& info, const Message& reply, std::string_view news)
{
    if (reply.isSuccess())
    {
        info.emplace(reply.body);
        sendEvent(news, reply);
    }
}

void ActivityLogic::ansSevenDayInfo(const Message& reply)
{
    keep(sevenDay, reply, LogicEventType::ACTIVITY_SEVEN_DAY_INFO);
}

void ActivityLogic::ansSevenDayReceive(const Message& reply)
{
    if (reply.isSuccess())
    {
        reqSevenDayInfo();
        sendEvent(LogicEventType::ACTIVITY_SEVEN_DAY_RECEIVE, reply);
    }
}

void ActivityLogic::ansSignInfo(const Message& reply)
{
    keep(sign, reply, LogicEventType::ACTIVITY_SIGN_INFO);
}

void ActivityLogic::ansSignReceive(const Message& reply)
{
    if (reply.isSuccess())
    {
        reqSignInfo();
        sendEvent(LogicEventType::ACTIVITY_SIGN_RECEIVE, reply);
    }
}

void ActivityLogic::ansDailyActiveInfo(const Message& reply)
{
    keep(dailyActive, reply, LogicEventType::ACTIVITY_DAILY_ACTIVE_INFO);
}

void ActivityLogic::ansDailyActiveReceive(const Message& reply)
{
    if (reply.isSuccess())
    {
        reqDailyActiveInfo();
        sendEvent(LogicEventType::ACTIVITY_DAILY_ACTIVE_RECEIVE, reply);
    }
}

void ActivityLogic::onLevelUp(const Message& push)
{
    if (push.isSuccess())
    {
        AwardLogic::ins().celebrate({.items = AwardLogic::describe(push.getList("prizes")),
                                     .title = L("0114100") + std::to_string(push.getInt("level")),
                                     .btnStr = L("0114101")});
    }
}
