#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Decides what the back key does.
class BackLogic : public Logic, public Singleton<BackLogic>
{
public:
    void listen() override;
};
