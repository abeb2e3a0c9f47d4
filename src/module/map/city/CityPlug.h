#pragma once

#include "core/Singleton.h"
#include "module/map/common/MapPlug.h"

/// Where the map of the outer city begins.
class CityPlug : public MapPlug, public Singleton<CityPlug>
{
};
