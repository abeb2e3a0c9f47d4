#pragma once

#include "model/BaseData.h"

#include <string>

/// Something that earns daily-activity points, and how often the player has done it today.
struct ActiveDegreeItemVO : BaseData
{
    int id = 0;
    int score = 0;
    int maxCount = 0; ///< How often it must be done for the points.
    std::string name;
    std::string explain;
    int count = 0; ///< Written from the server's report.
};
