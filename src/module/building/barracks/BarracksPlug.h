#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the barracks.
class BarracksPlug : public Plug, public Singleton<BarracksPlug>
{
public:
    void listen() override;
};
