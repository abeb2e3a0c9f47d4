/*
 * Lays out the pager from left to right, each button starting where the one before it ends, with a
 * gap for the page field in the middle.
 */
#include "module/comp/PageControl.h"

#include <stdexcept>

namespace
{

constexpr float disabledAlpha = 0.4F;
constexpr float fieldWidth = 123;
constexpr float fieldY = 30;

} // namespace

PageControl::PageControl() : PageSwitch(" of ")
{
}

void PageControl::initUI()
{
    PageSwitch::initUI();
    float x = 0;
    const auto append = [this, &x](PageButton which)
    { x += buildPageButton(which, x, disabledAlpha).width(); };

    append(PageButton::first);
    append(PageButton::previous);
    const float fieldX = x;
    x += fieldWidth;
    append(PageButton::next);
    append(PageButton::last);
    // Built last, because it refreshes all four buttons.
    buildField(fieldX, fieldY, fieldY + 1, 20);
}

void PageControl::setTotalPage(int value)
{
    // Checked before anything changes, so a refused value leaves the pager as it was.
    if (value < 1)
    {
        throw std::invalid_argument("PageControl::totalPage can not less than 1");
    }
    total = value;
    // Clamps the page to the new total: page 4 of 5 becomes page 2 when 3 are left.
    setCurrentPage(currentPage());
}
