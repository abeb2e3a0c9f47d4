#pragma once

#include "core/view/View.h"

/// The trade of the marketplace. Each of its tabs asks the server anew.
class BuyAndSellView : public View
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void onTabChosen(Event& event);

    Container* content = nullptr;
    Button* plusBtn = nullptr;
};
