#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Knows the levels and lots of all buildings.
class BuildingLogic : public Logic, public Singleton<BuildingLogic>
{
public:
    void listen() override;
};
