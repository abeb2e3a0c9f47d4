#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Sends marches.
class MissionLogic : public Logic, public Singleton<MissionLogic>
{
public:
    void listen() override;
};
