#pragma once

#include "core/view/View.h"

struct ItemInfo;

/// A row of the item popup: the item, how many the player owns, and a button to use or to buy it.
class PropsItemView : public View
{
public:
    static constexpr float H = 148;

    explicit PropsItemView(const ItemInfo& itemData) : item(itemData) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildPicture();
    void buildTexts();
    void buildButtons();
    void buildPrice();
    bool canBeUsed() const;

    const ItemInfo& item;
};
