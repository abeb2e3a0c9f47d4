#pragma once

#include "module/sub/TabScreen.h"

/// The wall: the wall itself, who and what defends it, and what is being built.
class WallView : public TabScreen
{
public:
    WallView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
