/*
 * Frames a cell for dialogs with the map's own picture; 6 points of border around 130 x 88 make
 * 142 x 100.
 */
#include "module/map/field/CellPicture.h"

#include "module/map/field/Grid.h"

#include <utility>

CellPicture::CellPicture(FolderPictures atlas, const GridInfo& cell) : pictures(std::move(atlas)), grid(cell)
{
}

void CellPicture::initUI()
{
    constexpr float border = 6;
    setTouchable(false);
    buildImage(Grid::pictureOf(grid, *pictures), border, border);
    buildImage(pictures->texture("field_cell_frame"));
}
