#pragma once

#include "model/ConstructInfo.h"
#include "utils/HashMap.h"

/// Everything that a city can build, research or recruit, and the troops that it may meet.
class BuildingConfig_en
{
public:
    static HashMap<int, ConstructInfo>& ConfigMap();

    /// Also finds what troops are trained in, as both share their numbers. Null when there is no such
    /// construct.
    static ConstructInfo* find(int id);
};
