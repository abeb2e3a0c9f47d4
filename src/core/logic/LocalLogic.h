#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "engine/platform/Deadline.h"
#include "engine/platform/Timer.h"

#include <cstdint>

/// The server's clock, against which everything is timed. Each city reply sets it, and it then goes on by
/// itself.
class LocalLogic : public Logic, public Singleton<LocalLogic>
{
public:
    void listen() override;

    /// Seconds since 1970; 0 until the first setting.
    std::uint32_t serverTime = 0;

    void setServerTime(std::uint32_t seconds);

    /// For countdowns to a moment of the server's, in seconds since 1970.
    engine::Deadline deadlineAt(std::int64_t moment) const { return engine::Deadline(moment - serverTime); }

private:
    void onSecond();
    void checkDay();
    void onDay();

    std::uint32_t gameSvrDay = 0; ///< Days turn at 08:00 UTC; 0 until the first second has passed.
    std::int64_t lastSecond = 0;  ///< When it began, in uptimeMilliseconds().
    engine::Timer timer{1000, [this] { onSecond(); }};
};
