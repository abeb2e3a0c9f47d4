#pragma once

#include "server/Feature.h"

namespace practice
{

/// Cities move to another place on the map.
Feature teleports();

} // namespace practice
