#include "module/comp/PopupFrameView.h"

#include "core/view/TouchBlocker.h"
#include "module/comp/Panels.h"

#include <cmath>

namespace
{

constexpr float panelWidth = 528;

} // namespace

void PopupFrameView::initUI()
{
    View::initUI();
    addChild<TouchBlocker>(static_cast<float>(stageW), static_cast<float>(stageH));

    const auto panel = makeDialogPanel(panelWidth, bgH);
    panel->setPosition(std::floor((static_cast<float>(stageW) - panelWidth) / 2),
                       bgY == -1 ? std::floor((static_cast<float>(stageH) - bgH) / 2) : bgY);
    panel->setTouchable(false);
    addFlatten(panel);
    bg = panel.get();

    closeBtn = &buildButton("comp_button_close_up", "comp_button_close_down", "", bg->x() + panelWidth - 42,
                            bg->y() - 20);
    closeBtn->setName("button_close");
}
