#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// What the game remembers on this device.
class CookieLogic : public Logic, public Singleton<CookieLogic>
{
};
