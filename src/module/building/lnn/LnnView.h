#pragma once

#include "module/sub/TabScreen.h"

/// The inn: the building itself, and the heroes who look for a lord.
class LnnView : public TabScreen
{
public:
    LnnView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
