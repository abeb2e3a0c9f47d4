/*
 * Shows one window of cells on a piece of land that the finger drags, and asks FieldLogic for the
 * next window when the finger lifts. The answer arrives as FIELD_INFO: showWindow() fills the
 * cells, then placeWindow() shifts the land by as many cells as the window has moved, so that the
 * picture seems to stand still. Unless a finger holds the land, other requests centre it on their
 * cell instead. The members window, hold and draggedTo carry the state between these steps.
 */
#include "module/map/field/Board.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/Grid.h"
#include "module/map/field/MarchWay.h"
#include "module/map/town/TownLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "utils/Tool.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace
{

constexpr float barsHeight = 76 + 88; // The map's own bar above, the home screen's below.
constexpr float belowPopup = 90;      // Where the highlighted cell can be seen under its popup.
constexpr float shortestDrag = 20;
constexpr Point cellSize{FieldLogic::GRID_W, FieldLogic::GRID_H};

} // namespace

Board::Board(FolderPictures atlas)
    : pictures(std::move(atlas)), visible{static_cast<float>(stageW), static_cast<float>(stageH) - barsHeight}
{
}

void Board::initUI()
{
    Image& ground = buildImage(pictures->texture("field_grid_blank"));
    ground.setTiling(static_cast<float>(stageW) / cellSize.x, static_cast<float>(stageH) / cellSize.y);
    ground.setSize(static_cast<float>(stageW), static_cast<float>(stageH));
    ground.setTouchable(true); // The finger also holds the land where no cell lies.
    land = &addChild<Container>();
    // The cells have a container of their own, so that showWindow() can raise one to its top and
    // still leave it beneath the marches.
    cells = &land->addChild<Container>();
    for (int column = 0; column < FieldLogic::X_COUNT; ++column)
    {
        for (int row = 0; row < FieldLogic::Y_COUNT; ++row)
        {
            // Column by column like FieldLogic::gridInfos, since showWindow() pairs the two by
            // index.
            grids.push_back(&cells->addChild<Grid>(pictures));
            grids.back()->setPosition(static_cast<float>(column) * cellSize.x,
                                      static_cast<float>(row) * cellSize.y);
        }
    }
    marches = &land->addChild<MarchWay>(pictures);
    moveLand({(visible.x - FieldLogic::X_COUNT * cellSize.x) / 2,
              (visible.y - FieldLogic::Y_COUNT * cellSize.y) / 2});
}

void Board::addListeners()
{
    View::addListeners();
    addEventListener(UiEvent::touch, this, &Board::onTouch);
    addListener(LogicEventType::FIELD_INFO, this, &Board::onFieldInfo);
    addListener(LogicEventType::FIELD_SIMPLE_ARMY, this, &Board::onMarches);
    addListener(ServerEventType::CITYMOVIE, this, &Board::onCityMoved);
}

void Board::initData()
{
    if (const CityInfo* const city = TownLogic::ins().cityInfo())
    {
        FieldLogic::ins().reqFieldInfo(static_cast<int>(city->gridid), true);
    }
}

// ---- A new window

void Board::onFieldInfo()
{
    showWindow();
    placeWindow();
    const FieldLogic& field = FieldLogic::ins();
    const auto chosen = std::ranges::find(field.gridInfos, field.lightGrid, &GridInfo::id);
    if (field.needShowSelectView && chosen != field.gridInfos.end())
    {
        sendEvent(PlugEventType::MAP_FIELD_OPEN_SELECT_VIEW, *chosen);
    }
}

void Board::showWindow()
{
    const FieldLogic& field = FieldLogic::ins();
    for (std::size_t index = 0; index < grids.size(); ++index)
    {
        Grid& grid = *grids[index];
        // A short list leaves the remaining cells with id 0, which a cleared lightGrid would
        // match; hence the check for 0 below.
        grid.setData(index < field.gridInfos.size() ? field.gridInfos[index] : GridInfo());
        const bool isLit = grid.data().id != 0 && grid.data().id == field.lightGrid;
        grid.setLight(isLit);
        if (isLit)
        {
            // Drawn last, over its neighbours. Only the child order changes; grids keeps its own,
            // on which the pairing by index rests.
            cells->setChildIndex(grid, cells->childCount() - 1);
        }
    }
}

/// After a drag every cell stays where it is on the screen, also when the finger has gone on meanwhile.
void Board::placeWindow()
{
    const FieldLogic& field = FieldLogic::ins();
    const Rect before = std::exchange(window, field.getRect());
    // The exchange stands first so that draggedTo is reset with each window, whatever the flag
    // says.
    const bool wasDragged = std::exchange(draggedTo, -1) == field.currentGridId && !field.needShowSelectView;
    marches->layOut();
    if (before.isEmpty() || !(hold || wasDragged))
    {
        isBeyondWorld = false;
        moveLand(placeFor(field.currentGridId));
        return;
    }
    // If the new window begins 2 columns further right, the same cell sits 2 places further left
    // in it, so the land goes 2 * 130 = 260 points to the right.
    const Point shift{(window.x - before.x) * cellSize.x, (window.y - before.y) * cellSize.y};
    if (hold)
    {
        // The place that the drag is measured from shifts too, or the finger's next move would
        // undo the shift.
        hold->land = hold->land + shift;
    }
    moveLand(Point{land->x(), land->y()} + shift);
    // The drag ended past the edge of the world, so the land glides until the nearest cell is in
    // the middle.
    if (!hold && std::exchange(isBeyondWorld, false))
    {
        constexpr double seconds = 0.18;
        const Point place = placeFor(field.currentGridId);
        engine::FrameClock::ins().tween(*land, seconds, Easing::easeOut).moveTo(place.x, place.y);
    }
}

/// Where the land must lie for a cell of the window to be in the middle.
Point Board::placeFor(int gridId) const
{
    // Cell 500500 in a window that begins at 494494 is at 6, 6, so the land lies 6 * 130 = 780
    // points left of where cell 0 would be centred.
    const Point cell = FieldLogic::globall2Local(Tool::ins().toPoint(gridId), window);
    return {(visible.x - cellSize.x) / 2 - cell.x * cellSize.x,
            (visible.y - cellSize.y) / 2 - cell.y * cellSize.y +
                (FieldLogic::ins().needShowSelectView ? belowPopup : 0)};
}

void Board::moveLand(Point place)
{
    // A glide that is still running would pull the land away from its new place.
    engine::FrameClock::ins().removeTweens(*land);
    land->setPosition(std::trunc(place.x), std::trunc(place.y));
}

/// Where an army has arrived, camps fall and cities rise. A window that is on its way shows it already.
void Board::onMarches()
{
    const std::ptrdiff_t before =
        std::exchange(armiesOnTheWay, std::ranges::count(TownLogic::ins().armyArr, true, &March::isOutbound));
    FieldLogic& field = FieldLogic::ins();
    if (armiesOnTheWay < before && !field.isWindowComing())
    {
        // Passes for a drag to the same middle, so placeWindow() shifts by zero instead of
        // centring.
        draggedTo = field.currentGridId; // Nothing moves.
        field.reqFieldInfo(draggedTo);
    }
}

/// One of the player's own, also behind another screen.
void Board::onCityMoved(const Message& reply)
{
    if (reply.isSuccess())
    {
        FieldLogic::ins().reqFieldInfo(reply.getRecord("cityinfo").getInt("gridid"), true);
    }
}

// ---- Fingers

void Board::onTouch(const TouchEvent& event)
{
    const Touch* const touch = dragger.follow(event);
    if (!touch)
    {
        return;
    }
    if (touch->phase == TouchPhase::began)
    {
        hold = Hold{touch->position, {land->x(), land->y()}, {}};
    }
    else if (touch->phase == TouchPhase::moved)
    {
        // Measured from the start of the hold, not from the last move, so that the truncation in
        // moveLand() doesn't add up.
        hold->travel = touch->position - hold->start;
        moveLand(hold->land + hold->travel);
    }
    else if (touch->phase == TouchPhase::ended)
    {
        release();
    }
}

void Board::release()
{
    const Point travel = std::exchange(hold, std::nullopt)->travel;
    if (window.isEmpty() || (std::abs(travel.x) <= shortestDrag && std::abs(travel.y) <= shortestDrag))
    {
        return;
    }
    // With the land at -500 in a room 640 wide, (320 + 500) / 130 is 6.3: column 6 of the window,
    // or 500 if it begins at 494. Rounding down also keeps places before the first cell apart from
    // it.
    const auto cellInTheMiddle = [](float size, float place, float cell, float first)
    { return static_cast<int>(first + std::floor((size / 2 - place) / cell)); };
    const int column = cellInTheMiddle(visible.x, land->x(), cellSize.x, window.x);
    const int row = cellInTheMiddle(visible.y, land->y(), cellSize.y, window.y);
    const int x = std::clamp(column, 1, FieldLogic::X_TOTAL_COUNT - 1);
    const int y = std::clamp(row, 1, FieldLogic::Y_TOTAL_COUNT - 1);
    isBeyondWorld = x != column || y != row;
    draggedTo = x * 1000 + y;
    FieldLogic::ins().reqFieldInfo(draggedTo);
}
