#pragma once

#include "core/view/View.h"

class Scale9Image;

/// Base of the modal dialogs: a framed panel with a close button, over a blocker that keeps touches from
/// everything below. A dialog closes itself when `onTriggered` hears `closeBtn`.
class PopupFrameView : public View
{
protected:
    void initUI() override;

    float bgH = 500; ///< Height of the panel; set it before the base builds.
    float bgY = -1;  ///< Top of the panel; -1 centres it.
    Scale9Image* bg = nullptr;
    Button* closeBtn = nullptr;
};
