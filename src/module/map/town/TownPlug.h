#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the map of the inner town.
class TownPlug : public Plug, public Singleton<TownPlug>
{
public:
    void listen() override;
};
