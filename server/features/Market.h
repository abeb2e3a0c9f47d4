#pragma once

#include "server/Feature.h"

namespace practice
{

/// Resources for the premium currency.
Feature market();

} // namespace practice
