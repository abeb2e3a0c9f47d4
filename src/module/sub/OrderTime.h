#pragma once

#include "core/view/View.h"

/// How long an order takes: a clock and the time, side by side. Their middle stands at the view's x.
class OrderTime : public View
{
public:
    explicit OrderTime(int secondsNeeded = 0) : seconds(secondsNeeded) {}

    void setSeconds(int secondsNeeded);

protected:
    void initUI() override;

private:
    int seconds;
    Image* clock = nullptr;
    TextField* time = nullptr;
};
