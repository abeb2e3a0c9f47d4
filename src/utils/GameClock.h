#pragma once

#include <cstdint>

/// Calendar and clock fields of a moment. The device's own time zone never enters, so that all players read
/// the same date for the same server time.
struct GameClock
{
    int year;
    int month; ///< 1 to 12, like the days from 1.
    int day;
    int hours;
    int minutes;
    int seconds;

    /// Reads seconds since 1970 (UTC) on a clock that runs some hours ahead of UTC.
    static GameClock read(std::int64_t second, int hoursEastOfUtc);

    /// The clock that the game shows to its players.
    static GameClock wall(std::int64_t second);
};
