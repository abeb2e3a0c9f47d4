#pragma once

#include "model/BaseData.h"

/// Something that a quest pays.
struct TaskAwardVO : BaseData
{
    /// The bits of a resource award. Quests count them in an order of their own.
    enum Resource
    {
        food = 1,
        iron = 2,
        stone = 4,
        lumber = 8
    };

    TaskAwardVO() = default;
    TaskAwardVO(int awardID, int awardType, int prize, int amount)
        : id(awardID), type(awardType), prizeID(prize), count(amount)
    {
    }

    int id = 0;
    int type = 0;    ///< A GameDefine::AwardType.
    int prizeID = 0; ///< What it means depends on the type. Items below 100 stand for the item 100 higher.
    int count = 0;
};
