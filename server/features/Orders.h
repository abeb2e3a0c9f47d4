#pragma once

#include "server/Feature.h"

namespace practice
{

/// What lords order for their cities: buildings, research, training, troops and fortifications.
Feature orders();

} // namespace practice
