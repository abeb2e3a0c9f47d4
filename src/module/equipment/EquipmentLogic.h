#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the player's equipment.
class EquipmentLogic : public Logic, public Singleton<EquipmentLogic>
{
public:
    void listen() override;
    void reqEquipmentInfo();
};
