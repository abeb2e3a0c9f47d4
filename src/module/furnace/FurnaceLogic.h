#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Fights the furnace challenge.
class FurnaceLogic : public Logic, public Singleton<FurnaceLogic>
{
public:
    void listen() override;
};
