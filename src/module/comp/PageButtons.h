#pragma once

#include "core/view/View.h"

#include <array>
#include <string>

/// The four buttons around a page number, and where each of them leads.
enum class PageButton
{
    first,
    previous,
    next,
    last
};

inline constexpr std::array pageButtons{PageButton::first, PageButton::previous, PageButton::next,
                                        PageButton::last};

/// What the tour finds it by, such as "button_page_next".
std::string pageButtonName(PageButton button);

Picture pageButtonUp(PageButton button);
Picture pageButtonDown(PageButton button);

// Pages count from 0.

/// The page that a button leads to.
int pageBehind(PageButton button, int currentPage, int totalPage);

/// Whether there are pages on that side of the current one.
bool leadsOn(PageButton button, int currentPage, int totalPage);
