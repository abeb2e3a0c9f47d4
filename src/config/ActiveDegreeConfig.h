#pragma once

#include "model/ActiveDegreeItemVO.h"
#include "utils/HashMap.h"

/// Every daily activity by its id.
class ActiveDegreeConfig
{
public:
    static HashMap<int, ActiveDegreeItemVO>& ConfigMap();
};
