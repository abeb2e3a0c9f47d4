#pragma once

#include "module/comp/PageTurner.h"
#include "module/shopAndBackpack/PackListView.h"

#include <array>
#include <set>

class RowList;

/// Base of shop and storage: five lists of goods, nine rows on a page. A new page slides in row by row.
class GoodsView : public View
{
protected:
    static constexpr std::size_t tabCount = 5;

    void initUI() override;
    virtual std::size_t countEntries(std::size_t tab) const = 0;
    virtual PackEntry describe(std::size_t tab, std::size_t index) const = 0;

    /// Shows at once what has become of the page. The list stays where the player has scrolled to, and what
    /// they read stays open.
    void refresh();

    std::array<std::string_view, tabCount> captionIds{}; ///< Of the tabs.
    double secondsBeforeRows = 0;

private:
    void onTabChosen(Event& event);
    void slideIn();
    void slideRowIn(std::size_t index);
    void slideIn(DisplayObject& row, double afterSeconds);
    void endSliding();
    DisplayObject& addRow(std::size_t index);
    DisplayObject* addPager();
    void showBrand();
    std::size_t rowsOnPage() const;
    int countPages() const;

    std::size_t tab = 0;
    std::set<int> openEntries; ///< Whose rows show their description, on this page.
    Image* brand = nullptr;    ///< On the bare wood below a short list.
    RowList* list = nullptr;
    std::shared_ptr<engine::DelayedCall> nextRow; ///< While a page slides in.
    PageTurner pages{*this, [this](int) { slideIn(); }};
};
