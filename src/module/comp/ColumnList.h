#pragma once

#include "module/comp/ColumnRow.h"
#include "module/comp/PageTurner.h"

#include <functional>

class RowList;
class TurnPageView;

/// A table: headings, ten rows on a page, and a pager at the foot.
///
///     falcons = &addChild<ColumnList>(ColumnList::Settings{
///         .top = 214,
///         .columns = {{L("0113045"), 10, 200}, {L("0113046"), 210, 80, TextAlign::right}},
///         .buildRow = [this](std::size_t index, ColumnRow& row) { row.addText(0, names[index]); }});
///     falcons->fill(names.size());
class ColumnList : public View
{
public:
    static constexpr float left = 38;
    static constexpr float width = ColumnRow::width;
    static constexpr std::size_t pageSize = 10;

    struct Settings
    {
        float top = 0;
        float height = 550; ///< Of the rows in view.
        float rowHeight = 66;
        std::vector<ColumnRow::Column> columns;
        std::function<void(std::size_t index, ColumnRow& row)> buildRow;
        bool hasPager = true;     ///< Otherwise all rows stand on one page.
        float parchmentAbove = 8; ///< How far above the headings its parchment begins; 0: it has none.
    };

    explicit ColumnList(Settings wanted);

    /// The list has come, or comes again: page and place stay, as far as they exist.
    void fill(std::size_t count);

    /// The player has given an order: the list begins at its start again.
    void startOver();

    /// Scrolls to a row, if it isn't among the first ones.
    void scrollTo(std::size_t index);

    float bottom() const; ///< Of the rows.

protected:
    void initUI() override;
    void addListeners() override;

private:
    void buildHead();
    void showPage();
    void buildRows();
    void setButtons();
    void onUncovered();

    Settings settings;
    std::size_t rowCount = 0;
    PageTurner pages{*this, [this](int) { showPage(); }};
    RowList* list = nullptr;
    TurnPageView* pager = nullptr; ///< Null without one.
    bool areButtonsStale = false;
};
