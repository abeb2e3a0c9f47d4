#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Hands what the sign-in has gathered over to the game, and connects to its server.
class ConnectGamesvr : public Logic, public Singleton<ConnectGamesvr>
{
public:
    void connect();

private:
    static void takeConnectionValues();
    static void takePlayer();
};
