#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the information box of a building.
class InformationBoxPlug : public Plug, public Singleton<InformationBoxPlug>
{
public:
    void listen() override;
};
