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
    void onTriggered(Event& event) override;

private:
    void onOpen(Event& event);

    Button* homeBtn = nullptr;
    std::shared_ptr<OptionBase> curOption;
};
