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
///         buildHead(L("0134001")); // The card's own things begin below bg->y() + headHeight.
///     }
class PopupFrameView : public PopupView
{
protected:
    static constexpr float headHeight = 84;

    void initUI() override;

    /// The dialog's title, and the rule below it.
    TextField& buildHead(const std::string& title);
    void onTriggered(Event& event) override;

    float bgH = 500; ///< Height of the panel; set it before the base builds.
    float bgY = -1;  ///< Top of the panel; -1 centres it.
    Scale9Image* bg = nullptr;
    Button* closeBtn = nullptr;
};
