#pragma once

#include "module/sub/TabScreen.h"

/// The furnace challenge: how deep the lord has come, and its rules.
class FurnaceView : public TabScreen
{
public:
    FurnaceView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
