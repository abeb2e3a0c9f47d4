#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the wall.
class WallPlug : public Plug, public Singleton<WallPlug>
{
public:
    void listen() override;
};
