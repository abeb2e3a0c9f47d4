#pragma once

#include "model/ItemInfo.h"

#include <vector>

/// Every item of the game, by ascending id.
class ItemConfig
{
public:
    static std::vector<ItemInfo>& itemConfig();

    /// Null when there is no such item.
    static ItemInfo* find(int itemID);
};
