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
    static constexpr int lavaSoul = 307; ///< The material that every level uses up.

    static HashMap<int, ArmsTrainingInfo>& config();

    /// Null when the troop can't be trained in it.
    static ArmsTrainingInfo* getEachArms(int subType, int sTechType);

    /// How many Lava Souls a level takes: as many as that level of the troop's defence gives.
    static int soulsFor(const ArmsTrainingInfo& training, int level);
};
