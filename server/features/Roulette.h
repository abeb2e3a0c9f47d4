#pragma once

#include "server/Feature.h"

namespace practice
{

/// A wheel with twenty prizes. A turn costs a lucky card.
Feature roulette();

} // namespace practice
