#pragma once

#include "core/view/View.h"
#include "module/comp/DragButton.h"

#include <any>
#include <string>
#include <vector>

/// A line of a ColumnList. Its owner fills it column by column.
class ColumnRow : public View
{
public:
    static constexpr float width = 500;

    struct Column
    {
        std::string heading;
        float x = 0; ///< From the left end of the list.
        float width = ColumnRow::width;
        TextAlign align = TextAlign::left;
    };

    ColumnRow(const std::vector<Column>& listColumns, float rowHeight)
        : columns(listColumns), height(rowHeight)
    {
    }

    void addText(std::size_t column, const std::string& text, float size = 20,
                 engine::Color color = parchment::value);

    /// In the middle of the cell.
    void addPicture(std::size_t column, const Picture& picture);

    /// In a ranking. The first three wear medals.
    void addPlace(std::size_t column, int place);

    enum class Line
    {
        upper,
        lower
    };

    /// Two lines, of which one stands out.
    void addPair(std::size_t column, const std::string& upper, const std::string& lower,
                 Line important = Line::upper);

    /// Takes as many lines as it needs.
    void addSentence(std::size_t column, const std::string& text);

    /// The whole row can be tapped. `data`: see DragButton.
    void addTap(std::string name, std::any data);

    /// A small button, 70 by 50. Places count from the right. `data`: see DragButton.
    void addButton(int place, ButtonSettings look, std::any data);

    /// What a button of a row carries. Null for others, such as those of the pager.
    template<class T>
    static const T* dataOf(const DisplayObject* button)
    {
        const auto* const rowButton = dynamic_cast<const DragButton*>(button);
        return rowButton ? std::any_cast<T>(&rowButton->data) : nullptr;
    }

protected:
    void initUI() override;

private:
    Rect cellOf(std::size_t column) const;

    const std::vector<Column>& columns;
    float height;
};
