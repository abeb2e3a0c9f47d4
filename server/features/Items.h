#pragma once

#include "server/Feature.h"

#include <cstdint>
#include <string>

namespace practice
{

struct ItemEffect
{
    std::string kind; ///< As the table of effects names it: "buff", "buildSpeedup" …
    int amount = 0;
    int seconds = 0;
};

/// Takes one of an item out of the storage, for what it does.
void useItem(Call& call, int item);

/// The same for an item that must have this kind of effect.
ItemEffect useItem(Call& call, int item, std::string_view kind);

/// The amount of that effect; 0 when the item has none of this kind.
int effectOf(int item, std::string_view kind);

/// Takes items away, or refuses when there are too few.
void take(Lord& lord, int item, int count = 1);

/// The storage, the shop, and what only needs the lord and the city.
Feature items();

} // namespace practice
