#pragma once

#include "module/comp/PopupFrameView.h"

/// Base of the popups with something to celebrate or to sell: their title stands on a ribbon.
class RibbonPopup : public PopupFrameView
{
protected:
    void buildRibbon(const std::string& title, float top = -30, float size = 28);

    /// It comes from below the stage and goes back there.
    void slideFromBelow();
};
