#include "config/EquipmentImgConfig.h"

#include "config/PictureIds.h"

int EquipmentImgConfig::getEquipmentPicID(int id)
{
    static const PictureIds pictures("tables/equipment-pictures.tsv");
    return pictures.find(id);
}
