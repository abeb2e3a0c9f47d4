/*
 * Adds the zone's hours to the moment first and then splits the sum as if it were UTC.
 */
#include "utils/GameClock.h"

#include "conf/GameDefine.h"

#include <chrono>

GameClock GameClock::read(std::int64_t second, int hoursEastOfUtc)
{
    using namespace std::chrono;
    const sys_seconds moment(std::chrono::seconds(second) + std::chrono::hours(hoursEastOfUtc));
    // Rounds towards the past, so that the time of day is not negative before 1970: -1 reads as
    // 23:59:59 on 31 December 1969.
    const sys_days midnight = floor<days>(moment);
    const year_month_day date(midnight);
    const hh_mm_ss time(moment - midnight);

    return {static_cast<int>(date.year()),
            static_cast<int>(static_cast<unsigned>(date.month())),
            static_cast<int>(static_cast<unsigned>(date.day())),
            static_cast<int>(time.hours().count()),
            static_cast<int>(time.minutes().count()),
            static_cast<int>(time.seconds().count())};
}

GameClock GameClock::wall(std::int64_t second)
{
    return read(second, GameDefine::LOCAL_TIME_ZONE);
}
