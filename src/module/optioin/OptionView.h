#pragma once

#include "module/optioin/OptionBase.h"

/// The options: a head with the way home, and one page at a time below it.
class OptionView : public View
{
public:
    OptionView();

    void setSubView(OptionPage page);

protected:
    void initUI() override;

private:
    void onOpen(Event& event);

    std::shared_ptr<OptionBase> curOption;
};
