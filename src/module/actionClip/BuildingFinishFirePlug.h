#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Lights the firework over a finished building.
class BuildingFinishFirePlug : public Plug, public Singleton<BuildingFinishFirePlug>
{
};
