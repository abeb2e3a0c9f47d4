#pragma once

#include "module/sub/TabScreen.h"

/// The training battalion: the building itself, and what its troops are trained in.
class TrainCampView : public TabScreen
{
public:
    /// `isTask`: a quest wants the battalion to be raised.
    explicit TrainCampView(bool isTask);

protected:
    std::shared_ptr<View> makePage(int tab) override;

private:
    bool isGuided;
};
