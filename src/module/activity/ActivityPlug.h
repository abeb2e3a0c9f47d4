#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the gifts for playing: by hour, by day, by sign-in.
class ActivityPlug : public Plug, public Singleton<ActivityPlug>
{
public:
    void listen() override;
};
