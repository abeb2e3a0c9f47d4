#pragma once

#include <cstdint>
#include <ctime>

namespace engine
{

/// Milliseconds since 1970, as the device believes.
std::int64_t wallClockMilliseconds();

/// The calendar fields of a time in seconds since 1970, where the device is.
std::tm localTime(std::int64_t seconds);

} // namespace engine
