#pragma once

#include "module/activity/day/GiftBoxesView.h"

/// The rewards for coming by on five days.
class SignView : public GiftBoxesView
{
public:
    SignView();

protected:
    void refresh() override;
    void receive() override;
    std::string rewardTitle() const override;
};
