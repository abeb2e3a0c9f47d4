#pragma once

#include "core/view/PopupView.h"

class Scale9Image;

/// Base of the dialogs: a framed panel with a close button. `onTriggered` closes it; who overrides that
/// passes on what it doesn't know.
///
///     FalconCard::FalconCard() { bgH = 470; }
///
///     void FalconCard::initUI()
///     {
///         PopupFrameView::initUI();
///         buildTitle({.text = L("0134001"),
///                     .area = {bg->x(), bg->y() + 25, bg->width(), 40},
///                     .size = 24,
///                     .color = parchment::title});
///     }
class PopupFrameView : public PopupView
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;

    float bgH = 500; ///< Height of the panel; set it before the base builds.
    float bgY = -1;  ///< Top of the panel; -1 centres it.
    Scale9Image* bg = nullptr;
    Button* closeBtn = nullptr;
};
