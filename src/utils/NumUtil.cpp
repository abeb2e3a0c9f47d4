/*
 * Turns numbers, durations and moments into text. Dates first become a GameClock: the
 * second...Date methods read it through getServerTime, while timeFormat calls GameClock::read with
 * zones of its own. Durations are split by division and remainder instead, without any calendar.
 * fill supplies the leading zeros for both kinds. Nothing is kept between calls.
 */
#include "utils/NumUtil.h"

#include "engine/platform/Log.h"
#include "utils/Commas.h"
#include "utils/DateFormatter.h"

#include <cmath>
#include <utility>

namespace
{

std::string_view longMonth(const GameClock& clock)
{
    // Months count from 1 and the array from 0; a month outside 1 to 12 would read beyond it.
    return DateFormatter::months[clock.month - 1];
}

std::string shortMonth(const GameClock& clock)
{
    return std::string(longMonth(clock).substr(0, 3));
}

/// What a letter after a % stands for; nothing when it is no token.
std::optional<std::string> tokenText(char token, const GameClock& clock)
{
    switch (token)
    {
    case 'Y':
        return std::to_string(clock.year);
    case 'y':
        // No zero is put in front: 2005 gives "5", 2014 gives "14".
        return std::to_string(clock.year % 100);
    case 'M':
        return NumUtil::fill(clock.month, 2);
    case 'm':
        return std::to_string(clock.month);
    case 'B':
        return std::string(longMonth(clock));
    case 'b':
        return shortMonth(clock);
    case 'D':
        return NumUtil::fill(clock.day, 2);
    case 'd':
        return std::to_string(clock.day);
    case 'H':
        return NumUtil::fill(clock.hours, 2);
    case 'h':
        return std::to_string(clock.hours);
    case 'I':
        return NumUtil::fill(clock.minutes, 2);
    case 'i':
        return std::to_string(clock.minutes);
    case 'S':
        return NumUtil::fill(clock.seconds, 2);
    case 's':
        return std::to_string(clock.seconds);
    default:
        return std::nullopt;
    }
}

} // namespace

std::string NumUtil::toK(double value)
{
    // Thousands are rounded down, so 1999 gives "1K"; roundUpToK goes the other way.
    return value < 1000 ? engine::log::decimal(value) : engine::log::decimal(std::floor(value / 1000)) + "K";
}

std::string NumUtil::roundUpToK(std::int64_t value)
{
    // Adding 999 before the division rounds up: 1001 becomes 2000 and gives "2K", while 2000
    // becomes 2999 and gives "2K" too.
    return value <= 1000 ? std::to_string(value) : std::to_string((value + 999) / 1000) + "K";
}

std::string NumUtil::withCommas(std::int64_t value)
{
    // The leading :: picks the free function; without it the method would call itself without end.
    return ::withCommas(value);
}

std::string NumUtil::outOf(std::int64_t count, std::int64_t most)
{
    return std::to_string(count) + "/" + std::to_string(most);
}

std::string NumUtil::fill(std::uint32_t value, unsigned digit)
{
    const std::string text = std::to_string(value);
    return text.size() < digit ? std::string(digit - text.size(), '0') + text : text;
}

std::string NumUtil::timeFormat(std::uint32_t second, std::string_view format, int serverTimeZone,
                                int localTimeZone)
{
    // The moment moves by the difference of the zones, and the server's clock reads it.
    const std::int64_t moved = second + std::int64_t{3600} * (localTimeZone - serverTimeZone);
    // read adds the server's zone again, so the fields show UTC plus localTimeZone. With second 0,
    // server 8 and local 2, moved is -21600, and eight hours on it is 02:00.
    const GameClock clock = GameClock::read(moved, serverTimeZone);

    std::string text;
    for (std::size_t i = 0; i < format.size(); ++i)
    {
        // A % at the very end has no letter behind it and is copied.
        const bool mayBeToken = format[i] == '%' && i + 1 < format.size();
        // When the letter is no token, only the % is copied and the letter gets its own turn:
        // "%%Y" gives "%" and then the year.
        if (const auto filled = mayBeToken ? tokenText(format[i + 1], clock) : std::nullopt)
        {
            text += *filled;
            // Steps over the token's letter; the loop itself steps over the %.
            ++i;
        }
        else
        {
            text += format[i];
        }
    }
    return text;
}

std::string NumUtil::second2Time(std::uint32_t second, const TimeUnits& unit, bool fill)
{
    std::string text;
    const auto add = [&](std::uint32_t number, std::optional<std::string_view> numberUnit)
    {
        if (numberUnit)
        {
            // A width of 1 adds no zeros, since every number has at least one digit.
            text += NumUtil::fill(number, fill ? 2 : 1);
            text += *numberUnit;
        }
    };
    // Each remainder drops the larger units before the division: 90061 leaves 3661 without its
    // day, which gives 1 hour, then 1 minute and 1 second.
    add(second % 86400 / 3600, unit.hours);
    add(second % 3600 / 60, unit.minutes);
    add(second % 60, unit.seconds);
    return text;
}

std::string NumUtil::second2Hours(std::uint32_t second)
{
    constexpr std::uint32_t hour = 3600;
    // The hours come from the whole duration, and only the rest, below 3600, goes on without an
    // hours part: 90000 gives "25:" and then "0:0".
    return std::to_string(second / hour) + ":" + second2Time(second % hour, {.hours = std::nullopt});
}

std::string NumUtil::clockTime(int seconds)
{
    const auto two = [](int number) { return fill(static_cast<std::uint32_t>(number), 2); };
    return two(seconds / 3600) + ":" + two(seconds / 60 % 60) + ":" + two(seconds % 60);
}

std::string NumUtil::timeLeft(std::int64_t seconds, std::string_view hour, std::string_view minute,
                              std::string_view second)
{
    std::string text;
    for (const auto& [length, unit] : {std::pair(3600, hour), std::pair(60, minute)})
    {
        // Exactly one unit is passed down to the next smaller one: 60 gives "60s", and 3600 gives
        // "60m0s". 3661 gives "1h1m1s".
        if (seconds > length)
        {
            text += std::to_string(seconds / length);
            text += unit;
            seconds %= length;
        }
    }
    text += std::to_string(seconds);
    text += second;
    return text;
}

std::string NumUtil::second2Date(std::uint32_t second)
{
    const GameClock clock = getServerTime(second);
    return shortMonth(clock) + " " + std::to_string(clock.day) + ", " + fill(clock.hours, 2) + ":" +
           fill(clock.minutes, 2) + " ";
}

std::string NumUtil::second3Date(std::uint32_t second)
{
    const GameClock clock = getServerTime(second);
    return std::to_string(clock.day) + "/" + std::to_string(clock.month) + "/" + std::to_string(clock.year);
}

std::string NumUtil::second4Date(std::uint32_t second)
{
    const GameClock clock = getServerTime(second);
    return shortMonth(clock) + " " + std::to_string(clock.day);
}

std::string NumUtil::second5Date(std::uint32_t second)
{
    return second4Date(second) + "," + std::to_string(getServerTime(second).year);
}

std::uint32_t NumUtil::toGridID(int x, int y)
{
    // The last three digits hold y, so two cells share no number as long as y stays within 0 to
    // 999: x 12 and y 34 give 12034.
    return static_cast<std::uint32_t>(x) * 1000 + static_cast<std::uint32_t>(y);
}
