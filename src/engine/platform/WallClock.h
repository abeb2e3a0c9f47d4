#pragma once

#include <cstdint>
#include <ctime>

namespace engine
{

/// Milliseconds since 1970, as the device believes.
std::int64_t wallClockMilliseconds();

/// Milliseconds since the device was started. Nobody can set this clock, and it goes on while the device
/// sleeps, which those of timers don't.
std::int64_t uptimeMilliseconds();

/// The calendar fields of a time in seconds since 1970, where the device is.
std::tm localTime(std::int64_t seconds);

} // namespace engine
