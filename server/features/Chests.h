#pragma once

#include "server/Feature.h"

namespace practice
{

/// Items that hold prizes.
Feature chests();

} // namespace practice
