#pragma once

#include "module/optioin/OptionBase.h"

/// Questions that every lord has asked once, with their answers.
class GameHelpView : public OptionBase
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::shared_ptr<Container> makeRow(std::size_t index);
};
