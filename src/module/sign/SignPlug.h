#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the sign-in screen and the choice of a server, and ends the game for the player who leaves it.
class SignPlug : public Plug, public Singleton<SignPlug>
{
public:
    void listen() override;

    int isSysID = 0;         ///< 1 for a guest; 0 for a full account.
    bool isSignAgin = false; ///< Back from the game, and not in it again yet.
};
