#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the record of the current city with its task queues and marches.
class TownLogic : public Logic, public Singleton<TownLogic>
{
public:
    void listen() override;
};
