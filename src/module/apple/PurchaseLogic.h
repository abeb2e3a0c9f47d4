#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Buys Q-Cash from the device's store.
class PurchaseLogic : public Logic, public Singleton<PurchaseLogic>
{
public:
    void listen() override;
};
