#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Fights the conquest of the tribes.
class TrubeLogic : public Logic, public Singleton<TrubeLogic>
{
public:
    void listen() override;
};
