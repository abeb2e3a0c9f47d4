#pragma once

#include "core/plug/Plug.h"
#include "engine/Geometry.h"

/// Remembers where the player has left the maps.
class MapPlug : public Plug
{
public:
    void listen() override;

    float townX = -400;
    float townY = 0;

private:
    void onMapPoint(const engine::Point& point);
};
