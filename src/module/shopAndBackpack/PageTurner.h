#pragma once

#include "core/notice/Dispatcher.h"
#include "core/view/Display.h"

#include <functional>

/// Answers the pager for a list that keeps all its rows: shows the page that is wanted, then opens and shuts
/// the pager's buttons. It is a member of the list; pages count from 1.
///
///     PageTurner pages{*this, [this](int page) { showPage(page); }};
class PageTurner : public Dispatcher
{
public:
    PageTurner(const DisplayObject& list, std::function<void(int page)> showPage);

    int page = 1;
    int lastPage = 1;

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
};
