#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the player's materials.
class MaterialLogic : public Logic, public Singleton<MaterialLogic>
{
public:
    void listen() override;
};
