#pragma once

#include "module/sub/TabScreen.h"

/// The training battalion: the building itself, and what its troops are trained in.
class TrainCampView : public TabScreen
{
public:
    TrainCampView();

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
