#pragma once

#include "config/BuildingDefine.h"

#include <string>

/// The portrait of whatever a city builds, researches or recruits. Those of buildings want the
/// "sub_building_frame", all others the "sub_technology_frame".
inline std::string constructPicture(int id)
{
    const std::string number = std::to_string(id);
    return id <= BuildingDefine::MaxID_JianZhu     ? number + "s"
           : id < BuildingDefine::MinID_ChengFang  ? number
           : id <= BuildingDefine::MaxID_ChengFang ? "fort_" + number
                                                   : "soild_" + number;
}
