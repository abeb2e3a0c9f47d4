#pragma once

#include "core/view/SingleView.h"

struct ItemInfo;
class TextInput;
class ValueBar;

/// Asks how many of an item the player wants to buy with Q-Cash.
class BuyItemBox : public SingleView<BuyItemBox>
{
public:
    BuyItemBox();

    void showBuyItem(int itemID);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildItem();
    void buildAmount();
    void open();
    void shut();
    void onAmountSlid(Event& event);
    void onAmountTyped(Event& event);
    void setAmount(int count);
    void buy();

    const ItemInfo* item = nullptr;
    int max = 0; ///< What the player can pay for.
    int amount = 1;
    bool isClosing = false;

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
