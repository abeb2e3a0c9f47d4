#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Fights the force campaign.
class ForceLogic : public Logic, public Singleton<ForceLogic>
{
public:
    void listen() override;
};
