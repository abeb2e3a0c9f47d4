#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Hears what the server tells unasked.
class PushMyInfoChangeLogic : public Logic, public Singleton<PushMyInfoChangeLogic>
{
public:
    void listen() override;
};
