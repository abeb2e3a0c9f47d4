#pragma once

#include "model/EquipmentVO.h"
#include "utils/HashMap.h"

/// The equipment that the workshop sells, in the order of its shop.
class TreaConfig
{
public:
    static HashMap<int, EquipmentVO>& ShopTreaMap();
};
