#pragma once

#include "model/BaseData.h"

#include <string>
#include <vector>

/// A shard of a hero or a piece of equipment, and how many of it the player owns.
struct ShardInfo : BaseData
{
    enum Type
    {
        hero = 1,
        equipment = 2
    };

    int itemID = 0; ///< The server counts shards among the items.
    int type = 0;
    std::string name;
    int picID = 0; ///< Heroes and equipment have pictures of the same numbers.
    int stat = 0;  ///< Its grade, see ShardConfig::nameOfGrade().
    int attack = 0;
    int defense = 0;
    int scout = 0;
    int informatics = 0;
    int speed = 0;
    int load = 0;
    int shard = 0; ///< How many make a whole.

    /// By which awards name the hero or the piece that the shards make.
    int wholeId() const { return itemID - (type == hero ? 2000 : 1000); }

    // The item store writes what follows.
    int count = 0;
    int storageType = 0;
    std::vector<int> pro; ///< The bonuses in the order of ShardConfig::panArr; only of equipment.
};
