#pragma once

#include "core/view/Display.h"
#include "module/comp/PageSteps.h"

/// Answers the pager for a list that keeps all its rows. It is a member of the list:
///
///     PageTurner pages{*this, [this](int page) { showPage(page); }};
///
/// A list that brings a new pager with each page calls greetPager() when it is on the stage.
class PageTurner : public PageSteps
{
public:
    PageTurner(const DisplayObject& list, std::function<void(int page)> showPage);

    /// Another list begins at its first page.
    void restart(int newLastPage);

    /// The same list has come again. Its page stays, or the last one takes its place.
    void update(int newLastPage);
    void greetPager();

private:
    void onFirst() { turn(&PageSteps::toFirst); }
    void onPrevious() { turn(&PageSteps::toPrevious); }
    void onNext() { turn(&PageSteps::toNext); }
    void onLast() { turn(&PageSteps::toLast); }

    /// Unless the pager of a list above this one was meant.
    void turn(void (PageSteps::*step)());

    const DisplayObject& list;
};
