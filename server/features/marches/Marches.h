#pragma once

#include "server/Feature.h"

namespace practice
{

/// Armies on their way: sending, watching and hurrying them.
Feature marches();

} // namespace practice
