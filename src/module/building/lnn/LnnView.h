#pragma once

#include "module/sub/TabScreen.h"

/// The inn: the building itself, and the heroes who look for a lord.
class LnnView : public TabScreen
{
public:
    /// `isTask`: a quest wants the inn to be raised.
    explicit LnnView(bool isTask);

protected:
    std::shared_ptr<View> makePage(int tab) override;

private:
    bool isGuided;
};
