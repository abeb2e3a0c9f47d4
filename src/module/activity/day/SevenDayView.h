#pragma once

#include "module/activity/day/GiftBoxesView.h"

/// The gifts for the player's first seven days.
class SevenDayView : public GiftBoxesView
{
public:
    SevenDayView();

protected:
    void refresh() override;
    void receive() override;
    std::string rewardTitle() const override;
};
