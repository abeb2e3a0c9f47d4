#pragma once

#include "server/Feature.h"

namespace practice
{

/// Looking at the world, and searching it for lords and camps.
Feature worldMap();

} // namespace practice
