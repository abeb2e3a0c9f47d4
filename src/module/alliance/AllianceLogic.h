#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the player's alliance and opens its screens.
class AllianceLogic : public Logic, public Singleton<AllianceLogic>
{
public:
    void listen() override;
};
