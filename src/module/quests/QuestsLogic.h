#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the state of every quest.
class QuestsLogic : public Logic, public Singleton<QuestsLogic>
{
public:
    void listen() override;
    void reqGetAllTaskList();
};
