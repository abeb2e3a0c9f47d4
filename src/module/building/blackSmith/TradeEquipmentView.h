#pragma once

#include "module/building/blackSmith/SmithPanel.h"
#include "module/equipment/Weapon.h"

#include <vector>

struct Message;

/// The workshop's shop, and below it what nobody wears and can be sold.
class TradeEquipmentView : public SmithPanel
{
protected:
    void initUI() override;
    void addListeners() override;
    void askStores() override;

private:
    /// One of the two grids.
    struct Market
    {
        PlaceRow* grid = nullptr;
        TextField* pageText = nullptr;
    };

    Market buildMarket(std::string_view titleId, float y, int rows, const std::string& name);
    void showPages();
    std::vector<Place> wares() const;

    void onWareTapped(int index);
    void onPieceTapped(int index);
    void onTraded(const Message& reply);
    void onEquipment();

    Market shop;
    Market own;
};
