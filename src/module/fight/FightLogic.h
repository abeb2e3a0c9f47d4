#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Asks for battles and their results.
class FightLogic : public Logic, public Singleton<FightLogic>
{
public:
    void listen() override;
};
