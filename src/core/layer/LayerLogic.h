#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Tells on which layer the player is.
class LayerLogic : public Logic, public Singleton<LayerLogic>
{
};
