#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the ranking lists.
class Ranklogic : public Logic, public Singleton<Ranklogic>
{
public:
    void listen() override;
};
