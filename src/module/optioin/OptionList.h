#pragma once

#include "module/optioin/OptionBase.h"

/// The menu of the options.
class OptionList : public OptionBase
{
public:
    OptionList();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
};
