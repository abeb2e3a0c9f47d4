#pragma once

#include "model/BaseData.h"

#include <string>

/// Something that a quest asks for.
struct TaskTargetVO : BaseData
{
    enum Type
    {
        other = 0,
        building = 1,
        technology = 2,
        useItem = 3,
        soldiers = 4,
        fortifications = 5,
        sendMail = 6
    };

    int id = 0;
    int type = other;
    std::string desc;
    int targetID = 0; ///< The building or technology; 0 when it is none.
};
