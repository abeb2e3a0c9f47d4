#pragma once

#include "module/sub/TabScreen.h"

/// The item screen: the shop, and the storage beside it.
class PackView : public TabScreen
{
public:
    PackView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
