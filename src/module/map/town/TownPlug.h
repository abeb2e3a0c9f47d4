#pragma once

#include "core/Singleton.h"
#include "module/map/common/MapPlug.h"

/// Where the map of the town begins.
class TownPlug : public MapPlug, public Singleton<TownPlug>
{
};
