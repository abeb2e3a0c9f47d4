#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the heroes that the inn offers, and recruits them.
class LnnLogic : public Logic, public Singleton<LnnLogic>
{
public:
    void listen() override;

    /// Without an item the present offers are asked for.
    void reqRefreshLnnHero(int cityID = 0, int itemID = 0, int needbuy = 0);
};
