#pragma once

#include "model/ActRewardVO.h"
#include "utils/HashMap.h"

#include <vector>

/// The rewards of each activity in the order in which they are shown.
class ActConfig
{
public:
    // The boxes that can be opened after so many minutes in the game.
    static constexpr int DayCountDown_5 = 5;
    static constexpr int DayCountDown_15 = 15;
    static constexpr int DayCountDown_30 = 30;

    static HashMap<int, std::vector<ActRewardVO>>& ConfigMap();
};
