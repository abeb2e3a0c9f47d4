#pragma once

#include "module/sub/TabScreen.h"

/// Where the player looks after heroes: what they can do and learn, and what they wear.
class HeroView : public TabScreen
{
public:
    HeroView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
