#include "module/building/trainCamp/SubTrainCamp.h"

#include "config/ArmsTrainingCampConfig.h"
#include "config/BuildingDefine.h"
#include "model/lang/UITextConf.h"
#include "module/building/BuildingLogic.h"
#include "module/material/MaterialLogic.h"

namespace
{

constexpr int highestLevel = 20;

} // namespace

SubTrainCamp::SubTrainCamp(const ArmsTrainingInfo& shown)
    : NextLevelView(shown, shown.subType, textOf(shown)), training(shown)
{
    opening = closing = noMovement;
}

std::string SubTrainCamp::textOf(const ArmsTrainingInfo& training)
{
    return training.desc + " " + std::to_string(training.bonusAt(training.rank));
}

NextLevelView::Order SubTrainCamp::describe() const
{
    const int next = training.rank + 1;
    return {
        .needs = {{Requirement::other, uiText("0127007"), next,
                   BuildingLogic::ins().getBuildRank(BuildingDefine::TrainingBattalion)},
                  {Requirement::other, uiText("0127008"), ArmsTrainingCampConfig::soulsFor(training, next),
                   MaterialLogic::ins().getMaterialCount(ArmsTrainingCampConfig::lavaSoul)}},
        .isAtTop = training.rank == highestLevel,
        .topText = uiText("0127001"),
        .hint = uiText("0127002")};
}
