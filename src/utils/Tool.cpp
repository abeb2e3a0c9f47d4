#include "utils/Tool.h"

#include "utils/GameClock.h"
#include "utils/NumUtil.h"

#include <cmath>

namespace
{

GameClock wallClock(double second)
{
    return GameClock::wall(static_cast<std::int64_t>(std::floor(second)));
}

std::string hoursAndMinutes(const GameClock& clock)
{
    return NumUtil::fill(clock.hours, 2) + ":" + NumUtil::fill(clock.minutes, 2);
}

} // namespace

engine::Point Tool::toPoint(std::uint32_t pos) const
{
    return {static_cast<float>(pos / 1000), static_cast<float>(pos % 1000)};
}

std::string Tool::gridId2String(std::int32_t gridId) const
{
    return "(" + std::to_string(gridId / 1000) + "," + std::to_string(gridId % 1000) + ")";
}

std::string Tool::getDateStr(double iTime, bool showYear) const
{
    const GameClock clock = wallClock(iTime);
    return (showYear ? std::to_string(clock.year) + "-" : "") + NumUtil::fill(clock.month, 2) + "-" +
           NumUtil::fill(clock.day, 2) + " " + hoursAndMinutes(clock) + ":" + NumUtil::fill(clock.seconds, 2);
}

std::string Tool::getDateStrChat(double iTime) const
{
    return hoursAndMinutes(wallClock(iTime));
}
