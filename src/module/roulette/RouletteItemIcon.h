/*
 * Keeps a prize and draws it as an icon 80 wide and high.
 */
#pragma once

#include "core/view/View.h"
#include "module/activity/award/ItemVO.h"

/// A prize on the roulette.
class RouletteItemIcon : public View
{
public:
    static constexpr float iconW = 80;

    explicit RouletteItemIcon(ItemVO prize) : data(std::move(prize)) {}

    // Read in initUI(), so a later change isn't drawn by itself.
    ItemVO data;

protected:
    void initUI() override;
};
