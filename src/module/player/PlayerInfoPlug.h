#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the player's own screen.
class PlayerInfoPlug : public Plug, public Singleton<PlayerInfoPlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
