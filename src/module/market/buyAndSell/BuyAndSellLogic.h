#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Trades on the resource market.
class BuyAndSellLogic : public Logic, public Singleton<BuyAndSellLogic>
{
public:
    void listen() override;
};
