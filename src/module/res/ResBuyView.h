/*
 * Offers one resource and its items in a popup, whose parts are created in initUI() and updated by
 * the listeners.
 */
#pragma once

#include "module/comp/PopupFrameView.h"
#include "module/res/ResKind.h"

class RowList;
class ValueBar;
struct Message;

/// Sells a resource for Q-Cash, and the items that make more of it.
class ResBuyView : public PopupFrameView
{
public:
    explicit ResBuyView(const ResKind& resource);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildPurchase(float y);
    void buildBalance();
    void fillItems();
    void showTotal();
    void showBalance();
    void onSlid(Event& event);
    void onBought(const Message& reply);
    int amount() const;

    // Refers to an element of resKinds, whose address gives the constructor the row.
    const ResKind& kind;
    // Null when kind.ware is 0, as are the two texts after it and btnBuy.
    ValueBar* slider = nullptr;
    TextField* amountText = nullptr;
    TextField* totalText = nullptr;
    Button* btnBuy = nullptr;
    RowList* items = nullptr;
    TextField* balanceText = nullptr;
};
