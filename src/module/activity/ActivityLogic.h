#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps which gifts for playing are ready.
class ActivityLogic : public Logic, public Singleton<ActivityLogic>
{
public:
    void listen() override;
};
