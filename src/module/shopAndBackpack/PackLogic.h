#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the contents of the player's pack.
class PackLogic : public Logic, public Singleton<PackLogic>
{
public:
    void listen() override;
};
