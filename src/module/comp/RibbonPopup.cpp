/*
 * Adds to the framed popup a ribbon that carries the title, and a movement from below the stage.
 * buildRibbon() needs the panel and the close button, so PopupFrameView::initUI() has to run
 * first.
 */
#include "module/comp/RibbonPopup.h"

#include "module/comp/Scale9Image.h"

void RibbonPopup::buildRibbon(const std::string& title, float top, float size)
{
    constexpr float end = 60; // Where it is folded.
    const Image& ribbon = buildImage("sub_buy_bg", bg->x() + 54, bg->y() + top);
    buildTitle({.text = title,
                .area = {ribbon.x() + end, ribbon.y() + 2, ribbon.width() - 2 * end, 60},
                .size = size});
    addChild(closeBtn->shared_from_this()); // Above the ribbon.
}

void RibbonPopup::slideFromBelow()
{
    constexpr double seconds = 0.5;
    const Point below{0, static_cast<float>(stageH)};
    // The offset is one stage height straight down; the scale of 1 keeps the popup at full size
    // while it slides.
    opening = {.away = below, .scale = 1, .seconds = seconds, .easing = Easing::easeOut};
    closing = {.away = below, .scale = 1, .seconds = seconds, .easing = Easing::easeIn};
}
