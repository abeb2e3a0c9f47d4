#pragma once

/// The picture of a piece of equipment: the texture is "trea_" and its number.
class EquipmentImgConfig
{
public:
    /// 0 when there is no picture.
    static int getEquipmentPicID(int id);
};
