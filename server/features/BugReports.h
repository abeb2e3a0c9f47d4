#pragma once

#include "server/Feature.h"

namespace practice
{

/// What players report about the game, and the page where they meet.
Feature bugReports();

} // namespace practice
