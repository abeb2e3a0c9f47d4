#pragma once

#include "model/ArmsTrainingInfo.h"
#include "utils/HashMap.h"

/// What each kind of troop can be trained in at the training battalion.
class ArmsTrainingCampConfig
{
public:
    enum TrainingKind
    {
        ArmyTechType_Train,
        ArmyTechType_Attack,
        ArmyTechType_Defence,
        ArmyTechType_Flexbility,
        ArmyTechType_Life
    };

    static constexpr int firstId = 151;

    static HashMap<int, ArmsTrainingInfo>& config();

    /// Null when the troop can't be trained in it.
    static ArmsTrainingInfo* getEachArms(int subType, int sTechType);
};
