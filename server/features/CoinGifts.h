#pragma once

#include "server/Feature.h"

namespace practice
{

/// Lords send each other coins, with a note.
Feature coinGifts();

} // namespace practice
