#pragma once

#include "server/world/SavedFields.h"

namespace practice
{

/// Something that is given to a lord: `grant` in Prizes.h pays it.
struct Prize
{
    int type = 0; ///< A GameDefine::AwardType.
    int id = 0;
    int count = 1;

    SAVED_FIELDS(Prize, type, id, count)
};

} // namespace practice
