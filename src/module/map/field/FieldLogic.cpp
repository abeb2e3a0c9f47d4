/*
 * Asks the server for windows of the world, for places and for bookmarks, keeps the answers and
 * announces them by events. A window request first records its middle in currentGridId and sets
 * isAwaited; onWindow() takes only an answer that fits both. Views then read gridInfos and the
 * flags while FIELD_INFO is being sent. A lord who is found leads straight to a new window
 * request, whereas camps and bookmarks are only stored and announced.
 */
#include "module/map/field/FieldLogic.h"

#include "basedata/LanguageModel.h"
#include "conf/LogicEventType.h"
#include "module/map/town/TownLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"
#include "utils/Tool.h"

#include <algorithm>

namespace
{

/// What is done to the bookmarks.
enum class Operation
{
    // These go to the server as numbers, 0 to 3 in this order, so a new entry must not shift the
    // others.
    add,
    remove,
    edit,
    list
};

void sendOperation(Operation operation, int tag, int gridId = 0, const std::string& name = "", int index = 0)
{
    MessageSender::ins().GetFavMap(static_cast<int>(operation), gridId, index, tag, name);
}

std::string textId(int number)
{
    constexpr int idLength = 7;
    return NumUtil::fill(number, idLength);
}

} // namespace

void FieldLogic::listen()
{
    addListener(LogicEventType::CONNECTED, this, &FieldLogic::onConnected);
    addListener(ServerEventType::WORLD_MAP, this, &FieldLogic::onWindow);
    addListener(ServerEventType::MAP_SEARCH, this, &FieldLogic::onLordFound);
    addListener(ServerEventType::GET_GRIDS_BY_LEVEL, this, &FieldLogic::onCampsFound);
    addListener(ServerEventType::OPERATE_FAVORITE, this, &FieldLogic::onFavorites);
}

void FieldLogic::forget()
{
    gridInfos.clear();
    currentGridId = -1;
    lightGrid = 0;
    needShowSelectView = false;
    foundCamps.clear();
    favorites.clear();
    // Keeps onConnected() from repeating the old request and onWindow() from taking a late answer
    // to it.
    isAwaited = false;
}

// ---- The window

void FieldLogic::reqFieldInfo(int gridId, bool needLight, bool showsSelectView)
{
    // Set before the answer comes, since onWindow() compares the answer with it.
    currentGridId = gridId;
    // Without needLight the old highlight stays, so a drag leaves it on its cell.
    if (needLight)
    {
        lightGrid = gridId;
    }
    needShowSelectView = showsSelectView;
    sendRequest();
}

void FieldLogic::sendRequest()
{
    isAwaited = true;
    MessageSender::ins().GetWorldMap(center2LeftTop(currentGridId), X_COUNT, Y_COUNT);
    TownLogic::ins().reqGetArmy();
}

void FieldLogic::onConnected()
{
    if (isAwaited) // A lost connection may have taken the answer with it.
    {
        sendRequest();
    }
}

void FieldLogic::onWindow(const Message& reply)
{
    // An answer is known by its first cell alone. Middles 3500 and 5500 both give 1494 near the
    // edge, so an answer to either fits both.
    const std::vector<Record>& grids = reply.getList("gridinfos");
    if (!reply.isSuccess() || !isAwaited || grids.empty() ||
        grids.front().getInt("id") != center2LeftTop(currentGridId)) // The player has gone on since.
    {
        return;
    }
    // Cleared before the event, so that a listener which asks for another window sets it anew.
    isAwaited = false;
    gridInfos = std::vector<GridInfo>(grids.begin(), grids.end());
    sendEvent(LogicEventType::FIELD_INFO);
    // Only now, because Board reads the flag while it handles the event, both to place the land
    // and to open the popup.
    needShowSelectView = false;
}

int FieldLogic::center2LeftTop(int id)
{
    // The middle less 6, held between 1 and 987, so that the last of 13 cells is at most 999.
    // 500500 gives 494494, and 3998 gives 1987.
    const auto first = [](int middle, int count, int total)
    { return std::clamp(middle - count / 2, 1, total - count); };
    return first(id / 1000, X_COUNT, X_TOTAL_COUNT) * 1000 + first(id % 1000, Y_COUNT, Y_TOTAL_COUNT);
}

engine::Rect FieldLogic::getRect() const
{
    if (gridInfos.empty())
    {
        return {};
    }
    // Relies on the first entry being the top left cell; the size is the full 13 x 13 even if the
    // list is shorter.
    const engine::Point first = Tool::ins().toPoint(gridInfos.front().id);
    return {first.x, first.y, X_COUNT, Y_COUNT};
}

// ---- Searches

void FieldLogic::reqGridByPlayerName(const std::string& name)
{
    constexpr int byName = 1;
    MessageSender::ins().SearchMapN(byName, name);
}

void FieldLogic::reqGridsByLevel(int level)
{
    if (const CityInfo* const city = TownLogic::ins().cityInfo())
    {
        MessageSender::ins().getPointByWildLevel(static_cast<int>(city->gridid), level);
    }
}

void FieldLogic::onLordFound(const Message& reply)
{
    if (reply.isSuccess())
    {
        reqFieldInfo(reply.getInt("gridid"), true, true);
        sendEvent(LogicEventType::FIELD_SEARCH_BY_NAME);
    }
}

void FieldLogic::onCampsFound(const Message& reply)
{
    if (reply.isSuccess())
    {
        foundCamps = reply.getInts("pointList");
        sendEvent(LogicEventType::FIELD_SEARCH_BY_LEVEL, reply);
    }
}

// ---- Bookmarks

void FieldLogic::reqFavorite()
{
    sendOperation(Operation::list, 0);
}

void FieldLogic::reqAddFavorite(int gridId, const std::string& desc)
{
    sendOperation(Operation::add, 1, gridId, desc);
}

void FieldLogic::reqEditFavorite(int gridId, const std::string& desc, int index)
{
    sendOperation(Operation::edit, 1, gridId, desc, index);
}

void FieldLogic::reqDeleteFavorite(int gridId, int index)
{
    sendOperation(Operation::remove, 2, gridId, "", index);
}

void FieldLogic::onFavorites(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    // The answer holds the whole list, so it replaces the old one; adding to it would double
    // entries and spoil the indexes.
    favorites.clear();
    for (const Record& place : reply.getRecord("collectmapinfo").getList("collectmap"))
    {
        favorites.push_back({place.getInt("id"), place.getText("info")});
    }
    sendEvent(LogicEventType::OPERATE_FAVORITE, reply);
}

// ---- Names

std::string FieldLogic::npcNameByLevel(int level) const
{
    constexpr int highest = 15;
    constexpr int textBefore = 150010;
    // Level 1 takes text 150011 and level 15 takes 150025.
    return level >= 1 && level <= highest ? L(textId(textBefore + level)) : "";
}

std::string FieldLogic::getNationShortNameById(int id) const
{
    constexpr int nations = 7;
    constexpr int textBefore = 101050;
    // Nation 1 takes text 101051 and nation 7 takes 101057. For other ids the empty name makes
    // Grid hide its flag.
    return id >= 1 && id <= nations ? LanguageModel::ins().getNationMsg(textId(textBefore + id)) : "";
}
