#pragma once

#include "server/features/challenges/Challenger.h"

namespace practice
{

/// How many layers a lord has passed is in Lord::furnaceLayers: the Training Battalion asks for it, too.
struct Furnace
{
    Attempts attempts;
    std::int64_t lastTime = 0; ///< Of the last attack; 0 when the furnace has cooled down.

    SAVED_FIELDS(Furnace, attempts, lastTime)
};

/// A lord has fewer attempts once every layer is passed.
Allowance furnaceAllowance(const Lord& lord);

/// The furnace: a battle on each layer, and a while to cool down after it.
Feature furnace();

} // namespace practice
