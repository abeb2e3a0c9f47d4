/*
 * Gives the event screens their title and animations; show() marks the screen as leaving, and
 * onOpened() lifts that again once it has opened.
 */
#include "module/act/EventView.h"

EventView::EventView(float height, std::string_view titleId) : title(titleId)
{
    constexpr double seconds = 0.5;
    bgH = height;
    opening = {.scale = 0.1F, .alpha = 1, .seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.alpha = 1, .seconds = seconds, .easing = Easing::easeInBack};
}

void EventView::initUI()
{
    PopupFrameView::initUI();
    buildHead(L(title));
}

void EventView::show()
{
    PopupFrameView::show();
    setLeaving(true);
}
