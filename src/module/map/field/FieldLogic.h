#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "engine/Geometry.h"
#include "module/map/field/GridInfo.h"

#include <string>
#include <vector>

struct Message;

/// A place that the player has kept.
struct Bookmark
{
    int gridId;
    std::string name;
};

/// Keeps the part of the world that the player looks at, a window of 13 x 13 cells, and looks for places.
/// Cells go by their number, x * 1000 + y.
class FieldLogic : public Logic, public Singleton<FieldLogic>
{
public:
    static constexpr int GRID_W = 130; ///< Of a cell, in points.
    static constexpr int GRID_H = 88;
    static constexpr int X_COUNT = 13; ///< Cells of a window.
    static constexpr int Y_COUNT = 13;
    static constexpr int X_TOTAL_COUNT = 1000;
    static constexpr int Y_TOTAL_COUNT = 1000;

    void listen() override;
    void forget() override;

    /// Asks for the window around a cell, and for the marches in it. "logic_event_field_info" tells when it
    /// has come.
    void reqFieldInfo(int gridId, bool needLight = false, bool needShowSelectView = false);

    void reqGridByPlayerName(const std::string& name);

    /// Camps near the current city.
    void reqGridsByLevel(int level);

    // Each is answered by the whole list, with "logic_event_operate_favorite". An index is a place in it.
    void reqFavorite();
    void reqAddFavorite(int gridId, const std::string& desc);
    void reqEditFavorite(int gridId, const std::string& desc, int index);
    void reqDeleteFavorite(int gridId, int index);

    /// The first cell of the window around a cell. It never reaches beyond the world.
    static int center2LeftTop(int id);

    /// Whether a window is on its way.
    bool isWindowComing() const { return isAwaited; }

    /// The window on show, in cells; empty before the first one.
    engine::Rect getRect() const;

    static engine::Point globall2Local(engine::Point point, const engine::Rect& rect)
    {
        return {point.x - rect.x, point.y - rect.y};
    }

    /// What camps of a level are called; empty beyond 1 to 15.
    std::string npcNameByLevel(int level) const;
    std::string getNationShortNameById(int id) const;

    std::vector<GridInfo> gridInfos; ///< The window on show, column by column.
    int currentGridId = -1;          ///< The middle of the window that was asked for last.
    int lightGrid = 0;               ///< The highlighted cell.
    bool needShowSelectView = false; ///< Whether the window that is coming opens its popup.
    std::vector<int> foundCamps;
    std::vector<Bookmark> favorites;

private:
    void sendRequest();
    void onConnected();
    void onWindow(const Message& reply);
    void onLordFound(const Message& reply);
    void onCampsFound(const Message& reply);
    void onFavorites(const Message& reply);

    bool isAwaited = false;
};
