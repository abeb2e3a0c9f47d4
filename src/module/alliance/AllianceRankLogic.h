#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the ranking of the alliances.
class AllianceRankLogic : public Logic, public Singleton<AllianceRankLogic>
{
public:
    void listen() override;
};
