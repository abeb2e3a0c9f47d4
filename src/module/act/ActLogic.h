#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the list of the timed events.
class ActLogic : public Logic, public Singleton<ActLogic>
{
public:
    void listen() override;
};
