#pragma once

#include "Assets.h"
#include "core/view/View.h"
#include "module/map/field/GridInfo.h"

/// A cell of the world map in a frame, for dialogs that tell of it.
class CellPicture : public View
{
public:
    static constexpr float width = 142;
    static constexpr float height = 100;

    CellPicture(FolderPictures atlas, const GridInfo& cell);

protected:
    void initUI() override;

private:
    FolderPictures pictures;
    GridInfo grid;
};
