#pragma once

#include "module/sub/TabScreen.h"

/// The barracks: the building itself, whom it trains, and who is in training.
class BarracksView : public TabScreen
{
public:
    enum Tab
    {
        details,
        recruits,
        coolDown
    };

    explicit BarracksView(int openTab);

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
