#pragma once

#include "server/Feature.h"

namespace practice
{

/// Lords who stand together: those of a zone, players and neighbours.
Feature alliances();

} // namespace practice
