#pragma once

#include "model/ConstructInfo.h"

#include <algorithm>
#include <vector>

/// Something that a kind of troop can be trained in. Screens look it up like a construct.
struct ArmsTrainingInfo : ConstructInfo
{
    int subType = 0;          ///< The troop.
    int sTechType = 0;        ///< An ArmsTrainingCampConfig::TrainingKind.
    std::vector<int> basePls; ///< What it gives at each level from 0.

    /// Above the last level it gives no more than there.
    int bonusAt(int level) const
    {
        return basePls.empty() ? 0 : basePls[std::clamp<int>(level, 0, static_cast<int>(basePls.size()) - 1)];
    }
};
