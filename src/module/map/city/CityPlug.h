#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the map of the fields and mines around the town.
class CityPlug : public Plug, public Singleton<CityPlug>
{
public:
    void listen() override;
};
