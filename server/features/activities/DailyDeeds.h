#pragma once

#include "server/features/Deeds.h"

#include <vector>

namespace practice
{

/// Something that earns points each day, as the table of daily activities has it.
struct DailyDeed
{
    int activity = 0;
    Deed deed{};
    std::vector<int> kinds; ///< Those that are meant; empty: whichever it was.

    int countEver(const Lord& lord) const;
};

/// Those that can be done here. Together they earn 165 points.
const std::vector<DailyDeed>& dailyDeeds();

} // namespace practice
