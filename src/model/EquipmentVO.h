#pragma once

#include "model/BaseData.h"

#include <string>
#include <vector>

/// A bonus of a piece of equipment.
struct EquipProVO : BaseData
{
    int proID = 0; ///< A GameDefine::EquipmentProperty.
    double value = 0;
};

/// A piece of equipment that the workshop sells. Its fields have the names of the server's own records.
struct EquipmentVO : BaseData
{
    int configid = 0;
    std::string name; ///< Several pieces share one.
    int type = 0;     ///< Where a hero wears it, see GameDefine::EquipmentPosition.
    int grade = 0;
    double price = 0;
    int needrank = 0; ///< Locked while the workshop's gate is not above it.
    int needgrade = 0;
    int level = 0;
    int photoid = 0; ///< Its picture is "trea_" and this number.
    std::vector<EquipProVO> propertys;
};
