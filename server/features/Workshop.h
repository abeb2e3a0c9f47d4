#pragma once

#include "server/Feature.h"

namespace practice
{

/// The smith: equipment is enhanced, drilled and traded, gems are set and transmuted. He works for the whole
/// lord, so the best Workshop of their cities counts.
Feature workshop();

} // namespace practice
