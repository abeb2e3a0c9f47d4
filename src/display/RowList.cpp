#include "display/RowList.h"

RowList::RowList(Point size, float heightOfRows)
    : Slip(DIRECTION_VERTICAL, {0, 0, size.x, size.y}), rowHeight(heightOfRows)
{
}

void RowList::addRow(const std::shared_ptr<DisplayObject>& row)
{
    insertRow(rows.size(), row);
}

void RowList::insertRow(std::size_t place, const std::shared_ptr<DisplayObject>& row)
{
    float y = place == 0 ? 0 : endOf(*rows[place - 1]);
    rows.insert(rows.begin() + static_cast<std::ptrdiff_t>(place), row);
    for (; place < rows.size(); ++place)
    {
        rows[place]->setY(y);
        y = endOf(*rows[place]);
    }
    addItem(row);
}

float RowList::endOf(const DisplayObject& row) const
{
    return rowHeight > 0 ? row.y() + rowHeight : row.bounds(nullptr).bottom();
}

void RowList::clearRows()
{
    for (const auto& row : std::exchange(rows, {}))
    {
        removeItem(*row);
        row->dispose();
    }
}
