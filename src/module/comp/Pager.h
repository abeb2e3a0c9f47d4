#pragma once

#include "module/comp/PageSwitch.h"

/// A pager as wide as the stage.
class Pager : public PageSwitch
{
public:
    Pager();

    /// At least 1. The current page stays, and nothing is sent.
    void setTotalPage(int value);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
};
