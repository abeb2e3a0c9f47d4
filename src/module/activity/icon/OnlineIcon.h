#pragma once

#include "module/activity/icon/ActivityIconView.h"

/// Counts down to the next box for playing. A tap opens the box when it is ready.
class OnlineIcon : public ActivityIconView
{
public:
    OnlineIcon() : ActivityIconView("activity_cabinet") {}

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override { refresh(); }
    void onTapped() override;

private:
    void refresh();

    TextField* countDown = nullptr;
};
