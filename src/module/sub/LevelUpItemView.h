#pragma once

#include "core/view/View.h"

#include <functional>

class RowList;

/// A row of a list of buildings, technologies or troops: picture, name and what there is to say. The whole
/// row is a DragButton that carries the construct's number; the list hears its taps. It follows the city.
class LevelUpItemView : public View
{
public:
    static constexpr float rowHeight = 145;
    static constexpr float rowWidth = 500;

    struct Row
    {
        bool operator==(const Row&) const = default;

        int construct = 0;
        std::string title;
        std::string text;
        std::string count;     ///< Beside the title: how many the city has.
        bool isLocked = false; ///< Something is missing.
    };

    /// `describeRow`: what there is to say as things stand.
    explicit LevelUpItemView(std::function<Row()> describeRow) : describe(std::move(describeRow)) {}

protected:
    void initUI() override;
    void addListeners() override;

private:
    void refresh();
    void fill();
    Image& buildPicture();
    void buildTexts(float x, float width);

    std::function<Row()> describe;
    Row row;
    Container* content = nullptr; ///< What lies on the button.
};

/// Adds the list for such rows to a page; without `bottom` it reaches to the foot of the stage.
RowList& addConstructList(Container& page, float top, float bottom = 944);
