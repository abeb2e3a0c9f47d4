#pragma once

#include "core/view/View.h"

/// The player's own screen: a head with the way home, and below it the lord or the lists of other lords.
class NewPlayerView : public View
{
public:
    NewPlayerView();

protected:
    void initUI() override;

private:
    void buildTabs();
    void onTabChosen(int index);

    Container* content = nullptr;
};
