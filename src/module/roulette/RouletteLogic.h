#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Turns the roulette.
class RouletteLogic : public Logic, public Singleton<RouletteLogic>
{
public:
    void listen() override;
};
