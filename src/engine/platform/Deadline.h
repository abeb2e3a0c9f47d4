#pragma once

#include "engine/platform/WallClock.h"

#include <algorithm>

namespace engine
{

/// A moment some seconds from now. It knows how long it is still to go also after a sleep of the device, when
/// counted ticks are late.
class Deadline
{
public:
    explicit Deadline(std::int64_t seconds = 0) : end(uptimeMilliseconds() + seconds * 1000) {}

    /// Rounded: whoever asks once a second is a little early or late.
    std::int64_t secondsLeft() const
    {
        return std::max<std::int64_t>(0, (end - uptimeMilliseconds() + 500) / 1000);
    }

private:
    std::int64_t end;
};

} // namespace engine
