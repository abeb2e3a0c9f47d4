/*
 * Builds the framed panel, its close button and, on request, a head with a title and a rule. The
 * panel comes first, since the button, the head and the content of derived popups are placed from
 * bg. A tap on the close button arrives in onTriggered(), which closes the popup.
 */
#include "module/comp/PopupFrameView.h"

#include "module/comp/Panels.h"

#include <cmath>

namespace
{

constexpr float panelWidth = 528;

} // namespace

void PopupFrameView::initUI()
{
    View::initUI();
    const auto panel = makeDialogPanel(panelWidth, bgH);
    // Rounded down so that the panel starts on a whole point: a stage 761 wide gives (761 - 528) /
    // 2 = 116.5, thus 116. A bgY that is set by hand is taken as it is.
    panel->setPosition(std::floor((static_cast<float>(stageW) - panelWidth) / 2),
                       bgY == -1 ? std::floor((static_cast<float>(stageH) - bgH) / 2) : bgY);
    panel->setTouchable(false);
    addFlatten(panel);
    bg = panel.get();

    closeBtn = &buildButton({.picture = "comp_button_close",
                             .x = bg->x() + panelWidth - 42,
                             .y = bg->y() - 20,
                             .name = "button_close"});
}

TextField& PopupFrameView::buildHead(const std::string& title)
{
    constexpr float closeWidth = 42; // A long title gets smaller rather than reach below the red cross.
    // The rule lies 80 below the panel's top, just under the title, which ends at 28 + 48 = 76.
    buildImage("mission_hr", bg->x() + 10, bg->y() + headHeight - 4, panelWidth - 20);
    return buildTitle({.text = title,
                       .area = {bg->x() + closeWidth, bg->y() + 28, panelWidth - 2 * closeWidth, 48},
                       .size = 24,
                       .color = parchment::title});
}

void PopupFrameView::onTriggered(Event& event)
{
    // Other targets are left alone, so a derived class can handle its own buttons first and pass
    // on the rest.
    if (event.target == closeBtn)
    {
        playTapSound();
        close();
    }
}
