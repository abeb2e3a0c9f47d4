#pragma once

#include "net/protocol/Record.h"

#include <algorithm>
#include <string>
#include <string_view>

/// Seconds that will be counted down: never fewer than none, whatever the server says.
inline int durationOf(const Record& order, std::string_view field)
{
    return std::max(0, order.getInt(field));
}

/// An order that a city is carrying out. Times are seconds of the server's clock.
struct CityTask
{
    enum Kind
    {
        building = 1,
        research = 2,
        fortification = 3,
        troop = 4
    };

    explicit CityTask(const Record& queueitem)
        : id(queueitem.getText("id")), buildingid(queueitem.getInt("buildingid")),
          data(queueitem.getInt("data")), kind(queueitem.getInt("r1")), lot(queueitem.getInt("r4")),
          starttime(queueitem.getInt("starttime")), needtime(durationOf(queueitem, "needtime")),
          startTime(queueitem.getInt("startTime")), totalTime(durationOf(queueitem, "totalTime"))
    {
    }

    std::string id; ///< Begins with "IT", "TE", "FO" or "AR", by kind.
    int buildingid;
    int data; ///< The level that is being reached, or the number of units.
    int kind;
    int lot;

    // Buildings and research count from these …
    int starttime;
    int needtime;

    // … troops and fortifications from these.
    int startTime;
    int totalTime;
};

/// An order that has just been carried out.
struct FinishedTask
{
    FinishedTask() = default;
    explicit FinishedTask(const Record& push)
        : id(push.getText("WaterID")), buildingid(push.getInt("BuildingID")), lot(push.getInt("PosID"))
    {
    }

    std::string id;
    int buildingid = 0;
    int lot = 0;
};

/// Troops on their way.
struct March
{
    explicit March(const Record& simplearmy)
        : waterid(simplearmy.getText("waterid")), id(simplearmy.getInt("id")),
          enemyname(simplearmy.getText("enemyname")), type(simplearmy.getInt("type")),
          state(simplearmy.getInt("state")), starttime(simplearmy.getInt("starttime")),
          arrivetime(durationOf(simplearmy, "arrivetime")), targetgrid(simplearmy.getInt("targetgrid"))
    {
    }

    bool isOutbound() const { return state == 1; }

    std::string waterid; ///< The march's id.
    int id;
    std::string enemyname;
    int type;
    int state;
    int starttime;
    int arrivetime; ///< Seconds that the way takes.
    int targetgrid; ///< x * 1000 + y
};
