#pragma once

#include "module/comp/RibbonPopup.h"

/// The list of the timed events. A row's button leads to the screen of its event.
class ActView : public RibbonPopup
{
public:
    ActView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
};
