#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the player's record.
class PlayerInfoLogic : public Logic, public Singleton<PlayerInfoLogic>
{
public:
    void listen() override;
};
