#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// What the home screen knows.
class HomeLogic : public Logic, public Singleton<HomeLogic>
{
};
