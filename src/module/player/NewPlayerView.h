#pragma once

#include "module/sub/TabScreen.h"

/// The player's own screen: the lord, or the lists of other lords.
class NewPlayerView : public TabScreen
{
public:
    NewPlayerView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
