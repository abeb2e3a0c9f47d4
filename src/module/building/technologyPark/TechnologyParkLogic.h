#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Researches technologies.
class TechnologyParkLogic : public Logic, public Singleton<TechnologyParkLogic>
{
public:
    void listen() override;
};
