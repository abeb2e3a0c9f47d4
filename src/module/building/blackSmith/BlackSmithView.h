#pragma once

#include "module/sub/TabScreen.h"

/// The blacksmith: the building itself, and the workshop where equipment is made better.
class BlackSmithView : public TabScreen
{
public:
    /// `isTask`: a quest wants the workshop to be raised.
    explicit BlackSmithView(bool isTask);

protected:
    std::shared_ptr<View> makePage(int tab) override;

private:
    bool isGuided;
};
