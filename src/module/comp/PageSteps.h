#pragma once

#include "core/notice/Dispatcher.h"

#include <functional>

/// Turns the pages of a long list, and opens and shuts the buttons of its pager. Pages count from 1.
///
///     PageSteps pages{[this](int page) { requestPage(page); }};
class PageSteps : public Dispatcher
{
public:
    /// `showPage` shows a page, or asks the server for it.
    explicit PageSteps(std::function<void(int page)> showPage);

    int page = 1;
    int lastPage = 1;

    void toFirst();
    void toPrevious();
    void toNext();
    void toLast();
    void turnTo(int wanted); ///< Leaves the buttons as they are.

protected:
    void shutStart();
    void shutEnd();

    bool hasTurned = false; ///< Until then all buttons are open.

private:
    std::function<void(int page)> showPage;
};
