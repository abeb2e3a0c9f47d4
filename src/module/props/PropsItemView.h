#pragma once

#include "core/view/View.h"

struct ItemInfo;

/// An item in a list: how many the player owns, and a button to use or to buy it. The item popup's own rows
/// serve the purpose that it was opened for; other dialogs say themselves what the button does.
class PropsItemView : public View
{
public:
    static constexpr float H = 148;

    explicit PropsItemView(const ItemInfo& itemData) : item(itemData) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

    virtual void buy();
    virtual void use();

    const ItemInfo& item;

private:
    void buildPicture();
    void buildTexts();
    void buildButtons();
    void buildPrice(float alpha);
    bool canBeUsed() const;
};
