#pragma once

#include "server/Feature.h"

namespace practice
{

constexpr int newServerDays = 14;

/// A young world rewards its lords: after one week each for their prestige, after two the most famous.
Feature newServer();

} // namespace practice
