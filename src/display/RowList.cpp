#include "display/RowList.h"

RowList::RowList(Point size, float heightOfRows)
    : Slip(DIRECTION_VERTICAL, {0, 0, size.x, size.y}), rowHeight(heightOfRows)
{
}

void RowList::addRow(const std::shared_ptr<DisplayObject>& row)
{
    row->setY(nextY);
    nextY = rowHeight > 0 ? nextY + rowHeight : row->bounds(nullptr).bottom();
    rows.push_back(row);
    addItem(row);
}

void RowList::clearRows()
{
    for (const auto& row : std::exchange(rows, {}))
    {
        removeItem(*row);
        row->dispose();
    }
    nextY = 0;
}
