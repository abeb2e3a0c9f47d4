#pragma once

#include "core/view/View.h"

#include <array>

/// The three tribes with what they pay. "change" tells which one is tapped, counted from 1.
class TribeOverview : public View
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildTribe(int tribe, float y);

    std::array<DisplayObject*, 3> buttons{};
};
