#pragma once

#include "core/view/View.h"

#include <string>

/// One reward, as it is shown.
struct ItemVO
{
    std::string picName; ///< In the shared asset manager; empty: no picture.
    int count = 0;
    std::string description; ///< Shown when the reward is tapped.
    std::string option;      ///< "shard": `optionData` is laid over the picture.
    Picture optionData;
};
