#pragma once

#include "Assets.h"
#include "config/BuildingDefine.h"
#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/map/field/GridInfo.h"

#include <array>
#include <string>
#include <vector>

namespace mission
{
class BaseView;
}
struct Message;

/// What the steps of the wizard have gathered.
struct MissionData
{
    std::vector<int> troop;   ///< A count for each kind.
    std::array<int, 4> res{}; ///< Food, wood, iron, stone.
    std::vector<int> hero;    ///< One or none.
    int speedId = 0;          ///< The item that makes the army faster; 0: none.
    std::string newName;      ///< Of a city that is to be founded.
};

/// Turns what the player has chosen in the mission wizard into orders.
class MissionLogic : public Logic, public Singleton<MissionLogic>
{
public:
    enum Kind
    {
        MISSION_MAP_FIELD_TRANSPORT,
        MISSION_MAP_FIELD_INVADE,
        MISSION_MAP_FIELD_EXPAND, ///< Found a city.
        MISSION_MAP_FIELD_SCOUT,
        MISSION_MAP_FIELD_REINFORCE,
        MISSION_MAP_FIELD_STATION,
        MISSION_MAP_FIELD_ATTACK, ///< A camp.
        MISSION_MAP_FIELD_BOOKMARK,
        MISSION_MAP_FIELD_CONQUER,
        MISSION_MAP_FIELD_SEND_COIN,
        MISSION_MAP_FIELD_ENTER
    };

    void listen() override;
    void forget() override;

    void reqMarch();

    /// How long the march takes and what it eats.
    void reqCalculate();
    void reqSendCoins(const std::string& name, int amount, const std::string& msg);
    void reqAddBookmark(int gridId, const std::string& name);

    /// Kinds of troops, from the Worker to the Spear Militia. Lists of troops have a count for each.
    static constexpr int armyKinds = BuildingDefine::MaxID_Arms - BuildingDefine::MinID_Arms + 1;

    /// The number that a kind has everywhere else. Its picture is "soild_" and this number.
    static constexpr int armyId(int kind) { return BuildingDefine::MinID_Arms + kind; }
    std::string armyName(int kind) const;

    Kind currentType = MISSION_MAP_FIELD_TRANSPORT;
    GridInfo currentData;                     ///< The target.
    std::vector<mission::BaseView*> stepList; ///< The wizard's open steps, the first one first.

private:
    MissionData getMissionData() const;
    void ansMarch(const Message& reply);
    void ansCalculate(const Message& reply);
};

/// What the player wants to do with a cell of the map. Opens the mission wizard.
struct Mission
{
    MissionLogic::Kind type;
    GridInfo data;
    FolderPictures atlas; ///< Of the map.
};
