#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the event for topping up.
class SurpriseTopupOfferLogic : public Logic, public Singleton<SurpriseTopupOfferLogic>
{
public:
    void listen() override;
};
