#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Turns rewards into what the reward popup shows.
class AwardLogic : public Logic, public Singleton<AwardLogic>
{
};
