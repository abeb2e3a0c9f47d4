#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Opens the conquest of the tribes.
class TrubeLogic : public Logic, public Singleton<TrubeLogic>
{
public:
    void listen() override;

private:
    void openHand();
};
