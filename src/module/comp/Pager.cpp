/*
 * Places the buttons in pairs on both sides of the stage's middle, with the page field between
 * them.
 */
#include "module/comp/Pager.h"

#include <algorithm>
#include <cmath>

namespace
{

constexpr float disabledAlpha = 0.2F;

} // namespace

Pager::Pager() : PageSwitch("/")
{
}

void Pager::initUI()
{
    PageSwitch::initUI();
    const auto middle = static_cast<float>(stageW) / 2;
    // The offsets are left edges: buttons 78 wide would mirror each other around the middle.
    buildPageButton(PageButton::first, middle - 238, disabledAlpha);
    buildPageButton(PageButton::previous, middle - 160, disabledAlpha);
    buildPageButton(PageButton::next, middle + 82, disabledAlpha);
    buildPageButton(PageButton::last, middle + 160, disabledAlpha);

    // Read once the buttons are there, to centre the field, which is 44 high. A height of 61 gives
    // 8.5, floored to 8.
    const float fieldY = std::floor((height() - 44) / 2);
    buildField(std::floor(static_cast<float>(stageW - 123) / 2), fieldY, fieldY, 22);
}

void Pager::setTotalPage(int value)
{
    total = std::max(value, 1);
    refresh();
}

void Pager::onTriggered(Event& event)
{
    event.stopAtOnce(); // The owner hears of pages, not of buttons.
    PageSwitch::onTriggered(event);
}
