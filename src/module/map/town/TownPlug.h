#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"
#include "engine/Geometry.h"

/// Remembers where the player has left the maps.
class TownPlug : public Plug, public Singleton<TownPlug>
{
public:
    void listen() override;

    float townX = -400;
    float townY = 0;

private:
    void onMapPoint(const engine::Point& point);
};
