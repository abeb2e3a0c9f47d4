#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Remembers which map the player looked at last.
class HomeLogic : public Logic, public Singleton<HomeLogic>
{
public:
    enum MapType
    {
        MAP_NONE = -1,
        MAP_TOWN,
        MAP_CITY,
        MAP_FIELD
    };

    MapType lastType = MAP_NONE;
};
