#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Buys resources and boosts their production.
class ResLogic : public Logic, public Singleton<ResLogic>
{
public:
    void listen() override;
};
