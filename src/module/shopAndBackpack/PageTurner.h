#pragma once

#include "core/notice/Dispatcher.h"
#include "core/view/Display.h"

#include <functional>

/// Answers the pager for a list that keeps all its rows: shows the page that is wanted, then opens and shuts
/// the pager's buttons. It is a member of the list; pages count from 1.
///
///     PageTurner pages{*this, [this](int page) { showPage(page); }};
///
/// A list that brings a new pager with each page calls greetPager() when it is on the stage.
class PageTurner : public Dispatcher
{
public:
    PageTurner(const DisplayObject& list, std::function<void(int page)> showPage);

    int page = 1;
    int lastPage = 1;

    /// Another list begins at its first page.
    void restart(int newLastPage);
    void greetPager();

private:
    void onFirst();
    void onPrevious();
    void onNext();
    void onLast();
    void turnTo(int wanted);
    void shutStart();
    void shutEnd();

    const DisplayObject& list;
    std::function<void(int page)> showPage;
    bool hasTurned = false; ///< Until then all buttons are open.
};
