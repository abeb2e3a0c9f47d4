#pragma once

#include "module/activity/award/ItemVO.h"

#include <memory>
#include <string>
#include <vector>

/// What the reward popup shows; an empty text stands for the usual one.
struct AwardData
{
    std::vector<ItemVO> items;
    std::string title;
    std::string tip; ///< Shown as long as no reward is tapped.
    std::string btnStr;
};

/// Travels with "plug_event_open_activity_award" and comes back, the very same, with
/// "plug_event_close_popup".
using AwardDataPtr = std::shared_ptr<const AwardData>;
