#include "core/logic/LocalLogic.h"

#include "conf/LogicEventType.h"
#include "core/notice/GameEvent.h"
#include "core/notice/PublicNotifier.h"

namespace
{

/// The day of a clock that is 8 hours behind UTC.
std::uint32_t gameDay(std::uint32_t time)
{
    constexpr std::uint32_t dayBegin = 8 * 3600;
    return time < dayBegin ? 0 : (time - dayBegin) / 86400;
}

} // namespace

void LocalLogic::setServerTime(std::uint32_t seconds)
{
    serverTime = seconds;
    timer.start();
    sendEvent(LogicEventType::SERVER_TIME, serverTime);
}

void LocalLogic::onSecond()
{
    ++serverTime;
    checkDay();
    sendEvent(LogicEventType::TIME_SECOND, serverTime);
}

void LocalLogic::checkDay()
{
    const std::uint32_t day = gameDay(serverTime);
    if (day == gameSvrDay)
    {
        return;
    }
    if (gameSvrDay > 0)
    {
        PublicNotifier::ins().sendEvent(GameEvent::ServerDayChange, day);
    }
    gameSvrDay = day;
}
