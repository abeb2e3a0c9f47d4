#pragma once

#include "module/comp/PopupFrameView.h"

#include <vector>

class SelectGroup;

/// Sells Q-Cash for real money, on the payment page or in the device's store. The balance grows when the
/// server says so.
///
///     engine::make<PayView>()->show();
class PayView : public PopupFrameView
{
public:
    PayView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildPacks();
    void buildPack(std::size_t index, Container& row);
    void onPackChosen(Event& event);
    void markChosen();
    void buy();
    void pay();

    SelectGroup* packs = nullptr;
    std::vector<Image*> marks; ///< The radio mark of each pack.
    Button* buyBtn = nullptr;
};
