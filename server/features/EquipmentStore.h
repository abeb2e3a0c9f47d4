#pragma once

#include "server/Feature.h"

namespace practice
{

/// The pieces that a lord owns, who wears them, and the workshop's trade.
Feature equipment();

} // namespace practice
