/*
 * Gives the pages of the options their slide, their return button, their titled frame and their
 * way to ask for another page. A page is locked in show() and unlocked in onOpened(). It never
 * swaps itself: open() only sends an event upwards.
 */
#include "module/optioin/OptionBase.h"

#include "module/comp/Panels.h"

OptionBase::OptionBase()
{
    layerType.clear(); // The options add it themselves.
    isModal = false;
    opening = closing = {
        .away = {static_cast<float>(stageW), 0}, .scale = 1, .alpha = 1, .easing = Easing::easeOut};
}

void OptionBase::show()
{
    // Comes before the base class starts to open the page, so that it can't undo the unlocking in
    // onOpened().
    setTouchable(false);
    PopupView::show();
}

Button& OptionBase::buildReturn()
{
    return buildButton({.picture = "comp_button_return", .x = 22, .y = 10, .name = "button_back"});
}

Container& OptionBase::buildFrame(const std::string& title, float h, float y)
{
    const auto panel = makePagePanel("sub_building_infolist_up", h);
    addFlatten(panel);
    const DisplayObject& head = panel->childAt(0);
    buildTitle({.text = title,
                .area = {0, 0, head.width(), head.height()},
                .size = 24,
                .color = parchment::title,
                .parent = panel.get()});
    panel->setPosition((static_cast<float>(stageW) - head.width()) / 2, y);
    return *panel;
}

void OptionBase::open(OptionPage page)
{
    playTapSound();
    // The last argument lets the event bubble up to the view that holds the page.
    dispatchEvent(openEvent, engine::Payload(page), true);
}
