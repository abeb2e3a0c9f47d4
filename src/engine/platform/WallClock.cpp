#include "engine/platform/WallClock.h"

#include "engine/platform/MainLoop.h"

#include <chrono>

namespace engine
{

std::int64_t wallClockMilliseconds()
{
    // Time that was skipped counts here as well, so that timers and dates agree.
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    return std::chrono::duration_cast<std::chrono::milliseconds>(now).count() +
           MainLoop::ins().millisecondsAhead();
}

std::int64_t uptimeMilliseconds()
{
#ifdef CLOCK_BOOTTIME
    constexpr clockid_t clock = CLOCK_BOOTTIME;
#else
    constexpr clockid_t clock = CLOCK_MONOTONIC;
#endif
    timespec now{};
    clock_gettime(clock, &now);
    return std::int64_t{now.tv_sec} * 1000 + now.tv_nsec / 1'000'000 + MainLoop::ins().millisecondsAhead();
}

std::tm localTime(std::int64_t seconds)
{
    const std::time_t time = seconds;
    std::tm fields{};
    localtime_r(&time, &fields);
    return fields;
}

} // namespace engine
