#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens nothing yet: the academy, which it was meant for, has a screen by TechnologyParkLogic.
class CombinationPlug : public Plug, public Singleton<CombinationPlug>
{
};
