#pragma once

#include "server/Feature.h"

namespace practice
{

/// Goods that travel from one city of a lord to another every day.
struct Transport
{
    int id = 0;
    int resource = food;
    int amount = 0;
    int from = 0;
    int to = 0;
    std::int64_t departure = 0; ///< The next one.
    int days = 0;               ///< That are left.

    SAVED_FIELDS(Transport, id, resource, amount, from, to, departure, days)
};

struct Transports
{
    std::vector<Transport> transports;

    SAVED_FIELDS(Transports, transports)
};

/// Transports that run by themselves.
Feature transports();

} // namespace practice
