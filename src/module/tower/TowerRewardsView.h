#pragma once

#include "core/view/View.h"

/// What the guards of the tower leave behind.
class TowerRewardsView : public View
{
protected:
    void initUI() override;
};
