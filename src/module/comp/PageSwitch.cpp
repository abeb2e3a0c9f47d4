/*
 * Holds the current page and keeps text and buttons in step with it. A tapped button is looked up
 * in the array, its page goes through setCurrentPage, and that clamps, refreshes and sends the
 * event. A subclass builds all four buttons before the field, since refresh uses them all.
 */
#include "module/comp/PageSwitch.h"

#include <algorithm>
#include <utility>

PageSwitch::PageSwitch(std::string between) : separator(std::move(between))
{
}

Button& PageSwitch::buildPageButton(PageButton which, float x, float disabledAlpha)
{
    Button& button = buildButton(
        {.up = pageButtonUp(which), .down = pageButtonDown(which), .x = x, .name = pageButtonName(which)});
    button.setDisabledAlpha(disabledAlpha);
    // The enum value is the index, so the array follows the order of PageButton.
    buttons[static_cast<std::size_t>(which)] = &button;
    return button;
}

void PageSwitch::buildField(float x, float y, float textY, float textSize)
{
    buildImage("comp_input_bg_123_44", x, y);
    pageText = &buildText({.area = {x, textY, 123, 44}, .size = textSize, .name = "page_text"});
    refresh();
}

void PageSwitch::setCurrentPage(int value)
{
    // With 5 pages, 9 becomes 4 and -1 becomes 0. The total must be at least 1, or the bounds of
    // the clamp would cross.
    page = std::clamp(value, 0, total - 1);
    refresh();
    dispatchEvent(UiEvent::change, engine::Payload(page), true);
}

void PageSwitch::refresh()
{
    // Pages count from 0 but are shown from 1.
    pageText->setText(std::to_string(page + 1) + separator + std::to_string(total));
    for (const PageButton which : pageButtons)
    {
        buttons[static_cast<std::size_t>(which)]->setEnabled(leadsOn(which, page, total));
    }
}

void PageSwitch::onTriggered(Event& event)
{
    for (const PageButton which : pageButtons)
    {
        if (event.target == buttons[static_cast<std::size_t>(which)])
        {
            setCurrentPage(pageBehind(which, page, total));
            return;
        }
    }
}
