#pragma once

#include "module/optioin/OptionBase.h"

/// The menu of the options.
class OptionList : public OptionBase
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;
    float hiddenX() const override { return -static_cast<float>(stageW); }
};
