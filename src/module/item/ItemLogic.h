#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the player's items.
class ItemLogic : public Logic, public Singleton<ItemLogic>
{
public:
    void listen() override;
};
