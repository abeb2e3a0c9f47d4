#pragma once

#include "server/Feature.h"

namespace practice
{

/// Places of the world that lords want to find again.
Feature bookmarks();

} // namespace practice
