#pragma once

#include "module/sub/TabScreen.h"

/// The wall: the wall itself, who and what defends it, and what is being built.
class WallView : public TabScreen
{
public:
    /// `isTask`: a quest wants the wall to be raised.
    explicit WallView(bool isTask);

protected:
    std::shared_ptr<View> makePage(int tab) override;

private:
    bool isGuided;
};
