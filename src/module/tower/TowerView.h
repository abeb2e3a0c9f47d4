#pragma once

#include "module/sub/TabScreen.h"

/// The tower challenge: the lord's own record, the ranking, and what can be won.
class TowerView : public TabScreen
{
public:
    TowerView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
