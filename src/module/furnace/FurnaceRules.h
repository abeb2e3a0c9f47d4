#pragma once

#include "conf/GameDefine.h"

#include <cstdint>

/// What the furnace asks of a lord, by the layers that they have passed.
struct FurnaceRules
{
    static constexpr int topLayer = GameDefine::ARMS_TOWERWAR_TOP_LAYER;

    /// The free ones are used first.
    struct Attempts
    {
        int free;
        int paid;
    };

    static constexpr Attempts attempts(int layer)
    {
        return layer < topLayer ? Attempts{.free = 3, .paid = 10} : Attempts{.free = 2, .paid = 2};
    }

    /// Seconds from one attack to the next.
    static constexpr std::int64_t coolDown(int layer) { return (std::int64_t(layer) + 1) * 120; }

    /// What it costs to end a cool-down, in Q-Cash. Long ones are cheaper by the minute.
    static constexpr std::int64_t price(std::int64_t seconds)
    {
        constexpr int halfAnHour = 1800;
        return seconds <= halfAnHour ? (seconds + 239) / 240 : (seconds + 479) / 480 + 5;
    }
};
