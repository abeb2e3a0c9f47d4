#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Fights the tower challenge.
class TowerLogic : public Logic, public Singleton<TowerLogic>
{
public:
    void listen() override;
};
