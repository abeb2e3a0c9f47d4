#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the event for alliance points.
class AlliancePointLogic : public Logic, public Singleton<AlliancePointLogic>
{
public:
    void listen() override;
};
