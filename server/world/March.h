#pragma once

#include "server/world/City.h"
#include "server/world/Prize.h"

namespace practice
{

/// What armies are sent for, numbered like in the games.
enum class Mission
{
    transport = 0,
    invade = 1,
    foundCity = 2,
    scout = 3,
    reinforce = 4,
    station = 5,
    attackCamp = 6,
    conquer = 8
};

/// An army that has left its city.
struct March
{
    enum Stage
    {
        home,     ///< On the way back, as all were in older world files.
        outward,  ///< Also for the moment that it spends at its target.
        guarding, ///< Another lord's city.
    };

    std::string id; ///< Begins with two letters, like a task's.
    Mission mission = Mission::transport;
    Stage stage = home;
    int target = 0; ///< A cell.
    std::vector<int> troops;
    Amounts cargo{};
    std::vector<Prize> prizes; ///< Paid at home.
    int heroId = 0;
    std::string cityName; ///< Of the city that it founds.
    std::int64_t startTime = 0;
    std::int64_t arrivalTime = 0;
    std::int64_t seconds = 0; ///< For one way, when nobody hurries it.

    SAVED_FIELDS(March, id, mission, stage, target, troops, cargo, prizes, heroId, cityName, startTime,
                 arrivalTime, seconds)
};

/// Those of a city, in the order in which they left.
struct Marches
{
    std::vector<March> marches;

    SAVED_FIELDS(Marches, marches)
};

} // namespace practice
