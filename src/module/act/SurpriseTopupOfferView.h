#pragma once

#include "module/act/EventView.h"

/// What comes on top of bought Q-Cash, and the way to buy some.
class SurpriseTopupOfferView : public EventView
{
public:
    SurpriseTopupOfferView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildTiers();

    Button* topupBtn = nullptr;
};
