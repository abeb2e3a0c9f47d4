#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the heroes that the inn offers, and recruits them.
class LnnLogic : public Logic, public Singleton<LnnLogic>
{
public:
    void listen() override;
};
