#pragma once

#include "module/sub/TabScreen.h"

/// The marketplace: what it offers, and the trade.
class MarketView : public TabScreen
{
public:
    MarketView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
