#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens nothing yet: the maps light the firework over a finished building themselves.
class BuildingFinishFirePlug : public Plug, public Singleton<BuildingFinishFirePlug>
{
};
