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

    /// `isTask`: a quest wants the barracks to be raised.
    BarracksView(int openTab, bool isTask);

protected:
    std::shared_ptr<View> makePage(int tab) override;

private:
    bool isGuided;
};
