#pragma once

#include "utils/GameClock.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

/// Turns numbers and server times into the short texts that the screens show. Dates are those of the clock
/// that all players share, see GameClock.
class NumUtil
{
public:
    /// What follows the hours, the minutes and the seconds. A part without a unit is left out; an empty unit
    /// writes the number alone.
    struct TimeUnits
    {
        std::optional<std::string_view> hours = ":";
        std::optional<std::string_view> minutes = ":";
        std::optional<std::string_view> seconds = "";
    };

    /// "999", "1K", "2500K".
    static std::string toK(double value);

    /// Whole thousands, rounded up: "1000", but "2K" from 1001 on.
    static std::string roundUpToK(std::int64_t value);

    /// "1,000,000", for numbers in columns.
    static std::string withCommas(std::int64_t value);

    /// "3/5".
    static std::string outOf(std::int64_t count, std::int64_t most);

    /// Puts zeros in front until the text is `digit` characters long.
    static std::string fill(std::uint32_t value, unsigned digit);

    /// Fills a pattern: %Y %y year, %M %m month, %B %b its name, %D %d day, %H %h hours, %I %i minutes, %S %s
    /// seconds; capitals write two digits, or the whole year or name.
    static std::string timeFormat(std::uint32_t second, std::string_view format = "%Y-%M-%D %H:%I:%S",
                                  int serverTimeZone = 0, int localTimeZone = 0);

    /// A duration such as "1:2:5", or "01:02:05" when filled. Whole days are dropped.
    static std::string second2Time(std::uint32_t second, const TimeUnits& unit, bool fill = false);
    static std::string second2Time(std::uint32_t second) { return second2Time(second, TimeUnits()); }

    /// The same for marches and records, whose hours count on: "25:0:0".
    static std::string second2Hours(std::uint32_t second);

    /// How long an order takes: "01:01:40", or "100:00:00".
    static std::string clockTime(int seconds);

    /// What is left of a wait: "1h1m1s". Hours and minutes are named when more than one is left.
    static std::string timeLeft(std::int64_t seconds, std::string_view hour = "h",
                                std::string_view minute = "m", std::string_view second = "s");

    static std::string second2Date(std::uint32_t second); ///< "May 13, 08:53 ", with the blank at its end.
    static std::string second3Date(std::uint32_t second); ///< "13/5/2014".
    static std::string second4Date(std::uint32_t second); ///< "May 13".
    static std::string second5Date(std::uint32_t second); ///< "May 13,2014".

    static GameClock getServerTime(std::uint32_t second) { return GameClock::wall(second); }

    /// The number of a world-map cell.
    static std::uint32_t toGridID(int x, int y);
};
