#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Logs in to the game server.
class SignGameLogic : public Logic, public Singleton<SignGameLogic>
{
public:
    void listen() override;
};
