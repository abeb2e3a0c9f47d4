#pragma once

#include "core/view/View.h"

/// What the current city holds and produces, with a way to more of everything.
class ResView : public View
{
public:
    ResView();

    /// Where the popup that was opened in a row flies back to.
    static Point placeOfRow(std::size_t row);

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildFigures();
    void buildRows();
    void refresh();

    std::vector<TextField*> figures;
};
