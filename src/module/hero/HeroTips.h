#pragma once

#include "core/view/View.h"

/// Explains a hero's values, over the lower part of the screen. A tap anywhere on it takes it away.
class HeroTips : public View
{
protected:
    void initUI() override;
    void addListeners() override;

private:
    void onTouch(const TouchEvent& event);
};
