#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// The server's clock.
class LocalLogic : public Logic, public Singleton<LocalLogic>
{
};
