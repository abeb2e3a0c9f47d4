#pragma once

#include "model/BaseData.h"

#include <string>
#include <vector>

/// A material, and where to find it.
struct MaterialShowTipsVO : BaseData
{
    int materialID = 0; ///< Its picture is "material_" and this number.
    std::string materialName;
    std::vector<std::string> tips; ///< The first is shown.
    int type = 0;
};
