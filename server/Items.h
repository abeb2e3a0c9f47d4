#pragma once

#include "server/Call.h"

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

/// Takes one of an item that has this kind of effect out of the lord's storage.
ItemEffect useItem(Lord& lord, int item, std::string_view kind);

/// Takes items away, or refuses when there are too few.
void take(Lord& lord, int item, int count = 1);

/// The storage, the shop, and what only needs the lord and the city.
Answers itemAnswers();

} // namespace practice
