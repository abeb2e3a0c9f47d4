#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Shortens running tasks.
class SpeedupLogic : public Logic, public Singleton<SpeedupLogic>
{
public:
    void listen() override;
};
