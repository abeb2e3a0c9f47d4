#pragma once

#include "server/Feature.h"

namespace practice
{

/// Leads new lords through their town, and remembers how far they have come.
Feature guide();

} // namespace practice
