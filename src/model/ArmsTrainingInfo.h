#pragma once

#include "model/ConstructInfo.h"

#include <vector>

/// Something that a kind of troop can be trained in. Screens look it up like a construct.
struct ArmsTrainingInfo : ConstructInfo
{
    int subType = 0;          ///< The troop.
    int sTechType = 0;        ///< An ArmsTrainingCampConfig::TrainingKind.
    std::vector<int> basePls; ///< What it gives at each level from 0.
};
