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
std::uint32_t gameDay(std::uint32_t time)
{
    constexpr std::uint32_t dayBegin = 8 * 3600;
    return time < dayBegin ? 0 : (time - dayBegin) / 86400;
}

} // namespace

void LocalLogic::listen()
{
    PublicNotifier::ins().addObserver(GameEvent::ServerDayChange, this, &LocalLogic::onDay);
}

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
    const std::uint32_t day = gameDay(serverTime);
    const std::uint32_t before = std::exchange(gameSvrDay, day);
    if (before > 0 && before != day)
    {
        PublicNotifier::ins().sendEvent(GameEvent::ServerDayChange, day);
    }
}

/// This clock may be a little ahead of the server's, which would still answer for the old day.
void LocalLogic::onDay()
{
    constexpr int mostAhead = 2000;
    engine::Timer::once(*this, mostAhead, [this] { sendEvent(LogicEventType::NEW_DAY); });
}
