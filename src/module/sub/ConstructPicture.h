#pragma once

#include "config/ArmsTrainingCampConfig.h"
#include "config/BuildingDefine.h"

#include <string>

/// The portrait of whatever a city builds, researches or recruits. Those of buildings want the
/// "sub_building_frame", all others the "sub_technology_frame".
inline std::string constructPicture(int id)
{
    if (const ArmsTrainingInfo* const training = ArmsTrainingCampConfig::config().get(id))
    {
        return constructPicture(training->subType); // The troop that is trained.
    }
    const std::string number = std::to_string(id);
    return id <= BuildingDefine::MaxID_JianZhu     ? number + "s"
           : id < BuildingDefine::MinID_ChengFang  ? number
           : id <= BuildingDefine::MaxID_ChengFang ? "fort_" + number
                                                   : "soild_" + number;
}
