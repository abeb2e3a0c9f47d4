#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Opens the academy, also with the technology that a quest wants.
class TechnologyParkLogic : public Logic, public Singleton<TechnologyParkLogic>
{
public:
    void listen() override;

    bool iszy = false; ///< A quest wants the academy to be raised.

private:
    void onOpen(int building);
    void onOpenTechnology(int technology);
};
