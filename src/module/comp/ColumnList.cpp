/*
 * Builds a table's headings and rows and works out which rows the current page shows. fill,
 * startOver and the callback of pages all lead to buildRows, which clears the list and lets
 * settings.buildRow fill the new rows; of the data itself only the count is kept. The pager's
 * buttons are set by events, which are held back while another panel covers this one. initUI must
 * come before fill, since it makes the list.
 */
#include "module/comp/ColumnList.h"

#include "display/RowList.h"
#include "module/comp/Panels.h"
#include "module/comp/TurnPageLogic.h"
#include "module/comp/TurnPageView.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float headHeight = 48;
constexpr float edge = 8; ///< Of the parchment.

} // namespace

ColumnList::ColumnList(Settings wanted) : settings(std::move(wanted))
{
}

float ColumnList::bottom() const
{
    return settings.top + headHeight + settings.height;
}

void ColumnList::initUI()
{
    View::initUI();
    if (settings.parchmentAbove > 0)
    {
        addPagePanel(*this, settings.top - settings.parchmentAbove, bottom() + edge);
    }
    buildHead();
    list = &addChild<RowList>(Point{width, settings.height}, settings.rowHeight);
    list->setPosition(left, settings.top + headHeight);
    if (settings.hasPager)
    {
        pager = &addChild<TurnPageView>();
        pager->setPosition(3, bottom() + edge + 4);
    }
    // Before the first fill the count is 0, so this draws empty rows and the table has its full
    // look from the start.
    buildRows();
}

void ColumnList::buildHead()
{
    constexpr float rise = 3; // Up to the frame.
    buildImage("comp_table_head_bg", 24, settings.top - rise, 528, 44 + rise);
    for (const ColumnRow::Column& column : settings.columns)
    {
        buildText({.text = column.heading,
                   .area = {left + column.x, settings.top, column.width, 44},
                   .size = 18,
                   .color = wood::label,
                   .align = column.align,
                   .isOneLine = true});
    }
}

void ColumnList::addListeners()
{
    View::addListeners();
    addListener(TurnPageLogic::UNCOVERED, this, &ColumnList::onUncovered);
}

void ColumnList::fill(std::size_t count)
{
    rowCount = count;
    const int page = pages.page;
    // Rounds up, but not below one page: 0 rows give 1, 20 give 2 and 21 give 3.
    pages.update(static_cast<int>(std::max<std::size_t>((count + pageSize - 1) / pageSize, 1)));
    // If the update has moved the page, its rows are shown from the top; otherwise the place the
    // player scrolled to is left alone.
    pages.page == page ? buildRows() : showPage();
    setButtons();
}

void ColumnList::startOver()
{
    pages.page = 1;
    showPage();
}

void ColumnList::scrollTo(std::size_t index)
{
    // How far the row's lower edge lies below the window. With the default sizes row 9 gives 10 *
    // 66 - 550 = 110, while row 7 gives -22, which becomes 0 and shows the start.
    const float below = static_cast<float>(index + 1) * settings.rowHeight - settings.height;
    list->setContentPosition({0, -std::max(below, 0.F)});
}

/// From its start.
void ColumnList::showPage()
{
    buildRows();
    list->setContentPosition({});
}

void ColumnList::buildRows()
{
    list->clearRows();
    const std::size_t first = pager ? static_cast<std::size_t>(pages.page - 1) * pageSize : 0;
    const std::size_t end = pager ? std::min(first + pageSize, rowCount) : rowCount;
    const auto inView = static_cast<std::size_t>(settings.height / settings.rowHeight);
    // Pads a short page with empty rows to fill the window. With 23 rows, page 3 holds 20 to 22;
    // 550 / 66 leaves 8 in view, so the loop goes on to 27, and buildRow isn't called for 23 and
    // above.
    for (std::size_t index = first; index < std::max(end, first + inView); ++index)
    {
        auto& row = list->addRow<ColumnRow>(settings.columns, settings.rowHeight);
        if (index < end)
        {
            settings.buildRow(index, row);
        }
    }
    if (pager)
    {
        pager->init(static_cast<unsigned>(pages.page), static_cast<unsigned>(pages.lastPage));
    }
}

/// After another list has come. While a panel covers this one, the panel's pager would hear it.
void ColumnList::setButtons()
{
    // Remembered so that onUncovered can send the events later.
    areButtonsStale = pager && !TurnPageView::isNewestIn(*this);
    if (!pager || areButtonsStale)
    {
        return;
    }
    if (pages.lastPage > 1)
    {
        sendEvent(TurnPageLogic::LEFTDO); // There may be more pages than before.
        pages.greetPager();
    }
    else if (rowCount < pageSize)
    {
        sendEvent(TurnPageLogic::LEFTHAND);
        sendEvent(TurnPageLogic::RIGHTHAND);
    }
}

void ColumnList::onUncovered()
{
    if (areButtonsStale)
    {
        setButtons();
    }
}
