#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Forges, drills and trades equipment.
class BlackSmithLogic : public Logic, public Singleton<BlackSmithLogic>
{
public:
    void listen() override;
};
