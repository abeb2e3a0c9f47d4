#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Builds, upgrades and lowers buildings.
class InfomationBoxLogic : public Logic, public Singleton<InfomationBoxLogic>
{
public:
    void listen() override;
};
