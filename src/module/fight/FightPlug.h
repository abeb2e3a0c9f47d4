#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the replay of a battle.
class FightPlug : public Plug, public Singleton<FightPlug>
{
public:
    void listen() override;
};
