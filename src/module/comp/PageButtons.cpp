/*
 * Maps each pager button to its name, its pictures, the page it leads to and whether it can be
 * used. The functions keep no state: the pager passes in its current page and its total.
 */
#include "module/comp/PageButtons.h"

std::string pageButtonName(PageButton button)
{
    switch (button)
    {
    case PageButton::first:
        return "button_page_first";
    case PageButton::previous:
        return "button_page_prev";
    case PageButton::next:
        return "button_page_next";
    case PageButton::last:
        return "button_page_last";
    }
    return {};
}

Picture pageButtonUp(PageButton button)
{
    return "comp_" + pageButtonName(button) + "_up";
}

Picture pageButtonDown(PageButton button)
{
    return "comp_" + pageButtonName(button) + "_down";
}

// The result is not fitted in: "previous" on page 0 gives -1, and the caller has to clamp it.
int pageBehind(PageButton button, int currentPage, int totalPage)
{
    switch (button)
    {
    case PageButton::first:
        return 0;
    case PageButton::previous:
        return currentPage - 1;
    case PageButton::next:
        return currentPage + 1;
    case PageButton::last:
        return totalPage - 1;
    }
    return currentPage;
}

bool leadsOn(PageButton button, int currentPage, int totalPage)
{
    const bool leadsBack = button == PageButton::first || button == PageButton::previous;
    // With 5 pages, page 4 shuts "next" and "last" only; with a single page all four are shut.
    return currentPage != (leadsBack ? 0 : totalPage - 1);
}
