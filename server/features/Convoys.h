#pragma once

#include "server/Feature.h"

namespace practice
{

/// Goods that travel from one city of a lord to another every day.
struct Convoy
{
    int id = 0;
    int resource = food;
    int amount = 0;
    int from = 0;
    int to = 0;
    std::int64_t departure = 0; ///< The next one.
    int days = 0;               ///< That are left.

    SAVED_FIELDS(Convoy, id, resource, amount, from, to, departure, days)
};

struct Convoys
{
    std::vector<Convoy> convoys;

    SAVED_FIELDS(Convoys, convoys)
};

/// Transports that run by themselves.
Feature convoys();

} // namespace practice
