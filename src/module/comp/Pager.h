#pragma once

#include "module/comp/PageButtons.h"

/// Turns pages and says which one by the bubbling "change". Pages count from 0.
class Pager : public View
{
public:
    int currentPage() const { return page; }

    /// Takes the nearest page that exists and sends "change", also when the page stays the same.
    void setCurrentPage(int value);

    int totalPage() const { return total; }

    /// At least 1. The current page stays.
    void setTotalPage(int value);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void refresh();

    std::array<Button*, pageButtons.size()> buttons{};
    TextField* pageText = nullptr;
    int page = 0;
    int total = 1;
};
