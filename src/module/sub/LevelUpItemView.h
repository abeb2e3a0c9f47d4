#pragma once

#include "core/view/View.h"

class DragButton;

/// A row of a list of buildings or technologies: picture, name and what it is for. A lock tells that
/// something is missing.
class LevelUpItemView : public View
{
public:
    enum Kind
    {
        building = 0,
        technology = 2
    };

    static constexpr float rowHeight = 145;

    LevelUpItemView(Kind rowKind, int construct) : kind(rowKind), id(construct) {}

    DragButton* button_information = nullptr; ///< The whole row.

protected:
    void initUI() override;

private:
    Image& buildPicture();
    void buildTexts(float x, float width);

    Kind kind;
    int id;
};
