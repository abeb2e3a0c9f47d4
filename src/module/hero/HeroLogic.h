#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the player's heroes.
class HeroLogic : public Logic, public Singleton<HeroLogic>
{
public:
    void listen() override;
    void reqHeroInfo();
};
