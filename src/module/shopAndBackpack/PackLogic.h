#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Opens the item screen.
class PackLogic : public Logic, public Singleton<PackLogic>
{
public:
    void listen() override;

private:
    void onOpen();
};
