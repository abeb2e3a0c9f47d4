#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Joins the parts of the building screens.
class CombinationPlug : public Plug, public Singleton<CombinationPlug>
{
};
