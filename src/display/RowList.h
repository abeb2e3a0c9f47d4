#pragma once

#include "display/Slip.h"

#include <concepts>
#include <memory>
#include <utility>
#include <vector>

/// A scrolling list that puts each row below the one before.
///
///     list = &addChild<RowList>(Point{528, 600}, FalconRow::height);
///
///     void FalconView::fillList()
///     {
///         list->clearRows();
///         for (const Falcon& falcon : FalconLogic::ins().falcons())
///         {
///             list->addRow<FalconRow>(falcon);
///         }
///     }
///
/// Filled anew it stays where the player has scrolled to; `setContentPosition({})` leads to its start.
class RowList : public Slip
{
public:
    /// Without a height for all, a row is as high as what it shows.
    explicit RowList(Point size, float heightOfRows = 0);

    void addRow(const std::shared_ptr<DisplayObject>& row);

    /// Those below it make room.
    void insertRow(std::size_t place, const std::shared_ptr<DisplayObject>& row);

    /// Makes a row and adds it.
    template<std::derived_from<DisplayObject> T, class... Arguments>
    T& addRow(Arguments&&... arguments)
    {
        const auto row = engine::make<T>(std::forward<Arguments>(arguments)...);
        addRow(row);
        return *row;
    }

    /// Disposes of the rows.
    void clearRows();

private:
    float endOf(const DisplayObject& row) const;

    float rowHeight;
    std::vector<std::shared_ptr<DisplayObject>> rows;
};
