#pragma once

#include "model/MaterialShowTipsVO.h"
#include "utils/HashMap.h"

/// Every material of the game by its id.
class MaterialTipsConfig
{
public:
    static HashMap<int, MaterialShowTipsVO>& lanMap();
};
