#include "config/HeroImgConfig.h"

#include "config/PictureIds.h"

int HeroImgConfig::getHeroPicID(int id)
{
    static const PictureIds pictures("tables/hero-pictures.tsv");
    return pictures.find(id);
}
