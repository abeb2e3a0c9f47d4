#pragma once

#include "core/view/PopupView.h"
#include "core/view/SingleView.h"

struct ItemInfo;
class TextInput;
class ValueBar;

/// Asks how many of an item the player wants to buy with Q-Cash.
class BuyItemBox : public SingleView<BuyItemBox, PopupView>
{
public:
    BuyItemBox();

    void showBuyItem(int itemID);
    void show() override;
    void close() override;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;
    void onClosed() override {} ///< The backdrop goes last.

private:
    void buildItem();
    void buildAmount();
    engine::Tween& fadeBackdropTo(float alpha);
    void onAmountSlid(Event& event);
    void onAmountTyped(Event& event);
    void setAmount(int count);

    const ItemInfo* item = nullptr;
    int max = 0; ///< What the player can pay for.
    int amount = 1;

    Image* backdrop = nullptr;
    Container* box = nullptr;
    Button* closeBtn = nullptr;
    Button* buyBtn = nullptr;
    Image* picture = nullptr;
    TextField* nameText = nullptr;
    TextField* noteText = nullptr;
    TextField* totalText = nullptr;
    TextInput* amountEntry = nullptr;
    ValueBar* slider = nullptr;
};
