#include "core/logic/LocalLogic.h"

#include "conf/LogicEventType.h"
#include "core/notice/GameEvent.h"
#include "core/notice/PublicNotifier.h"
#include "engine/platform/WallClock.h"

#include <algorithm>
#include <utility>

namespace
{

/// The day of a clock that is 8 hours behind UTC.
std::uint32_t gameDay(std::int64_t time)
{
    constexpr std::int64_t dayBegin = 8 * 3600;
    return static_cast<std::uint32_t>(std::max<std::int64_t>(time - dayBegin, 0) / 86400);
}

/// Whether another day has begun than the one that was known, if any was.
bool hasTurned(std::uint32_t& known, std::uint32_t day)
{
    const std::uint32_t last = std::exchange(known, day);
    return last > 0 && last != day;
}

} // namespace

void LocalLogic::setServerTime(std::uint32_t seconds)
{
    serverTime = seconds;
    lastSecond = engine::uptimeMilliseconds();
    timer.start();
    sendEvent(LogicEventType::SERVER_TIME, serverTime);
}

/// The first second after a sleep of the device is as long as that was.
void LocalLogic::onSecond()
{
    const std::int64_t now = engine::uptimeMilliseconds();
    const std::int64_t passed = (now - std::exchange(lastSecond, now)) / 1000;
    serverTime += static_cast<std::uint32_t>(std::max<std::int64_t>(passed, 1));
    checkDay();
    sendEvent(LogicEventType::TIME_SECOND, serverTime);
}

void LocalLogic::checkDay()
{
    if (hasTurned(gameSvrDay, gameDay(serverTime)))
    {
        PublicNotifier::ins().sendEvent(GameEvent::ServerDayChange, gameSvrDay);
    }
    constexpr std::int64_t mostAhead = 2; // This clock may be a little ahead of the server's.
    if (hasTurned(serversDay, gameDay(serverTime - mostAhead)))
    {
        sendEvent(LogicEventType::NEW_DAY);
    }
}
