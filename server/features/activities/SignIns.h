#pragma once

#include "server/Feature.h"

namespace practice
{

/// Which sign-in today's is, counted from 1; today's reward waits again.
void setSignIns(World& world, Lord& lord, int day);

/// A reward for each day on which a lord comes by. After five they begin anew, and a missed day breaks
/// nothing.
Feature signIns();

} // namespace practice
