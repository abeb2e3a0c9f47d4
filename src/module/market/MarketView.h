#pragma once

#include "module/sub/TabScreen.h"

/// The marketplace: what it offers, and the trade.
class MarketView : public TabScreen
{
public:
    /// `isTask`: a quest wants the marketplace to be raised.
    explicit MarketView(bool isTask);

protected:
    std::shared_ptr<View> makePage(int tab) override;

private:
    bool isGuided;
};
