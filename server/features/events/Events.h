#pragma once

#include "server/Feature.h"

namespace practice
{

/// As the game numbers them.
enum class EventKind
{
    topUpOffer = 1002,
    richTopUps = 1005, ///< A tenth more Q-Cash.
    alliancePoints = 1008,
    newServer = 1015,
    roulette = 1017
};

/// From the beginning of a game day to the end of another.
struct Period
{
    std::int64_t firstDay = 0;
    int days = 0;
};

bool isRunning(const World& world, EventKind kind);

/// The day on which the world began.
std::int64_t firstDayOf(const World& world);

/// As the record "actInfo".
Record describe(EventKind kind, const Period& period);

/// The list of what goes on for some days.
Feature events();

} // namespace practice
