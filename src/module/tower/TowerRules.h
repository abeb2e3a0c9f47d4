#pragma once

#include "module/comp/PopupFrameView.h"

/// How the tower is climbed.
class TowerRules : public PopupFrameView
{
public:
    TowerRules();

protected:
    void initUI() override;
};
