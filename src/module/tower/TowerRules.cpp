#include "module/tower/TowerRules.h"

#include "module/comp/Panels.h"

TowerRules::TowerRules()
{
    constexpr double seconds = 0.5;
    bgH = 870;
    opening = {.seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.seconds = seconds, .easing = Easing::easeInBack};
}

void TowerRules::initUI()
{
    constexpr float margin = 40;
    PopupFrameView::initUI();
    buildHead(L("0155023"));
    addSketch(*this, bg->y() + bgH - 24);
    buildText({.text = L("0155033"),
               .area = {bg->x() + margin, bg->y() + headHeight + 20, bg->width() - 2 * margin,
                        bgH - headHeight - 60},
               .size = 22,
               .align = TextAlign::topLeft});
}
