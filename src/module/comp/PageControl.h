#pragma once

#include "module/comp/PageButtons.h"

/// A pager in one compact row. Pages count from 0; every setting sends the bubbling "change" with the page.
class PageControl : public View
{
public:
    int currentPage() const { return page; }
    void setCurrentPage(int value);

    int totalPage() const { return total; }

    /// Throws when there would be no page.
    void setTotalPage(int value);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::array<Button*, pageButtons.size()> buttons{};
    TextField* pageText = nullptr;
    int page = 0;
    int total = 1;
};
