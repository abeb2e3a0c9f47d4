#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Finds the items that serve a purpose, buys and uses them.
class PropsLogic : public Logic, public Singleton<PropsLogic>
{
};
