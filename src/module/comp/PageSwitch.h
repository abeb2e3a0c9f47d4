#pragma once

#include "module/comp/PageButtons.h"

#include <string>

/// Base of the pagers that know their page. Pages count from 0, and there is always one.
class PageSwitch : public View
{
public:
    int currentPage() const { return page; }

    /// Takes the nearest page that exists and sends the bubbling "change" with it, also when it stays the
    /// same.
    void setCurrentPage(int value);

    int totalPage() const { return total; }

protected:
    explicit PageSwitch(std::string separator);

    Button& buildPageButton(PageButton which, float x, float disabledAlpha);

    /// Once the buttons are there.
    void buildField(float x, float y, float textY, float textSize);
    void refresh();
    void onTriggered(Event& event) override;

    int total = 1;

private:
    std::array<Button*, pageButtons.size()> buttons{};
    TextField* pageText = nullptr;
    std::string separator; ///< Between the page and the number of pages.
    int page = 0;
};
