#pragma once

#include "module/comp/PopupFrameView.h"

#include <vector>

/// The camps that a search has found. A tap leads there.
class SearchFieldResult : public PopupFrameView
{
public:
    explicit SearchFieldResult(std::vector<int> cells);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildColumns(float y);
    void buildRow(std::size_t index, float y);

    struct Row
    {
        const Button* button;
        int gridId;
    };

    std::vector<int> cells;
    std::vector<Row> rows;
};
