#pragma once

#include "server/Feature.h"

namespace practice
{

/// Where heroes wait to be hired.
Feature inn();

} // namespace practice
