#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the balance of Q-Cash.
class QCashLogic : public Logic, public Singleton<QCashLogic>
{
public:
    void listen() override;
};
