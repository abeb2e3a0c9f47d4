#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Links a guest's town to an account of its own.
class OptionLogic : public Logic, public Singleton<OptionLogic>
{
};
