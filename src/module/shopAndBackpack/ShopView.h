#pragma once

#include "module/shopAndBackpack/GoodsView.h"

/// Sells items for Q-Cash, one at a time.
class ShopView : public GoodsView
{
public:
    ShopView();

protected:
    std::size_t countEntries(std::size_t tab) const override;
    PackEntry describe(std::size_t tab, std::size_t index) const override;
    void addListeners() override;
    void onTriggered(Event& event) override;
};
