#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Leads through the steps of sending a march.
class MissionPlug : public Plug, public Singleton<MissionPlug>
{
public:
    void listen() override;
};
