#pragma once

#include "core/Singleton.h"
#include "core/layer/LayerManager.h"
#include "core/logic/Logic.h"

/// Tells on which layer the player is.
class LayerLogic : public Logic, public Singleton<LayerLogic>
{
public:
    /// The LayerType that was last used, empty before the first view.
    const std::string& getCurrentLayer() const { return LayerManager::ins().currentLayer; }
};
