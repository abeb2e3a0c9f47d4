#pragma once

#include "core/view/View.h"
#include "module/comp/DragButton.h"

#include <any>
#include <string>
#include <vector>

/// A line of an AllianceList. Its owner fills it column by column.
class AllianceRow : public View
{
public:
    static constexpr float width = 500;

    struct Column
    {
        std::string heading;
        float x = 0; ///< From the left end of the list.
        float width = AllianceRow::width;
        TextAlign align = TextAlign::left;
    };

    /// What the buttons of addAnswers carry.
    struct Answer
    {
        std::size_t index; ///< Of the row.
        bool isYes;

        int flag() const { return isYes ? 0 : 1; } ///< As orders name it.
    };

    AllianceRow(const std::vector<Column>& listColumns, float rowHeight)
        : columns(listColumns), height(rowHeight)
    {
    }

    void addText(std::size_t column, const std::string& text, float size = 20,
                 engine::Color color = parchment::value);

    /// In the middle of the cell.
    void addPicture(std::size_t column, const Picture& picture);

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

    /// A small button: "accept", "refuse" or "replace". Places count from the right.
    void addAction(const std::string& kind, int place, std::string name, std::any data);
    void addAnswers(std::size_t index, const std::string& name);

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
