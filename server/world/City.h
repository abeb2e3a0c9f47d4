#pragma once

#include "server/world/States.h"

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace practice
{

enum Resource
{
    food,
    lumber,
    iron,
    stone,
    resourceCount
};

using Amounts = std::array<double, resourceCount>;

/// Something that takes time: a building, a research, or units in training.
struct Task
{
    enum Kind
    {
        building = 1,
        research = 2,
        fortification = 3,
        troop = 4
    };

    std::string id; ///< Begins with two letters for its kind.
    int kind = building;
    int construct = 0;
    int goal = 0; ///< The level that it leads to, or the number of units.
    int lot = 0;
    std::int64_t startTime = 0;
    std::int64_t endTime = 0;

    SAVED_FIELDS(Task, id, kind, construct, goal, lot, startTime, endTime)
};

struct Building
{
    int id = 0;
    int level = 0;
    int lot = 0;

    SAVED_FIELDS(Building, id, level, lot)
};

struct City
{
    int id = 0;
    std::string name;
    int grid = 0; ///< Its cell on the world map: a thousand times x, and y.
    std::vector<Building> buildings;
    std::vector<int> techs;  ///< Levels of research, then of training.
    std::vector<int> armies; ///< Troops by kind.
    std::vector<int> forts;
    Amounts stock{}; ///< At stockTime; see Economy for what has been gathered since.
    std::int64_t stockTime = 0;
    std::vector<Task> tasks;           ///< In the order in which they were given.
    std::map<int, std::int64_t> buffs; ///< Their ends by their ids.
    int defenceHero = 0;
    States states; ///< Of the features.

    SAVED_FIELDS(City, id, name, grid, buildings, techs, armies, forts, stock, stockTime, tasks, buffs,
                 defenceHero, states)
};

} // namespace practice
