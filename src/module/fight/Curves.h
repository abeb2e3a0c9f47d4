#pragma once

#include <cmath>

/// Slow, very fast, slow. The clock's own curves have it only one way at a time.
inline float exponentialInOut(float time)
{
    const float half = time < 0.5F ? time : 1 - time;
    const float done = half <= 0 ? 0 : std::exp2(20 * half - 10) / 2;
    return time < 0.5F ? done : 1 - done;
}
