#pragma once

#include "Assets.h"
#include "core/view/View.h"
#include "module/comp/DragFinger.h"

#include <cstddef>
#include <optional>
#include <vector>

class Grid;
class MarchWay;
struct Message;

/// The land that the player drags about: one window of cells. When the finger lifts, the window around the
/// new middle is asked for, and takes the place of the old one without anything moving.
class Board : public View
{
public:
    explicit Board(FolderPictures atlas);

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;

private:
    /// How the finger holds the land.
    struct Hold
    {
        Point start; ///< Of the finger.
        Point land;  ///< Where the land was then.
        Point travel;
    };

    void onFieldInfo();
    void showWindow();
    void placeWindow();
    void onMarches();
    void onCityMoved(const Message& reply);

    void onTouch(const TouchEvent& event);
    void release();

    void moveLand(Point place);
    Point placeFor(int gridId) const;

    FolderPictures pictures;
    Point visible; ///< The room between the bars.
    Container* land = nullptr;
    Container* cells = nullptr;
    std::vector<Grid*> grids;
    MarchWay* marches = nullptr;
    Rect window; ///< The cells on show.
    DragFinger dragger;
    std::optional<Hold> hold; ///< While the finger drags.
    int draggedTo = -1;       ///< The middle that the player has dragged the land to, until its window comes.
    bool isBeyondWorld = false;
    std::ptrdiff_t armiesOnTheWay = 0;
};
