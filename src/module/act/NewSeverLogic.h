#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the events of a new server.
class NewSeverLogic : public Logic, public Singleton<NewSeverLogic>
{
public:
    void listen() override;
};
