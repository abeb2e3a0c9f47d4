#pragma once

#include <cstdint>
#include <ctime>

namespace engine
{

/// Milliseconds since 1970, as the device believes.
std::int64_t wallClockMilliseconds();

/// The calendar fields of a time in seconds since 1970.
std::tm utcTime(std::int64_t seconds);
std::tm localTime(std::int64_t seconds);

} // namespace engine
