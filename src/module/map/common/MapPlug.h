#pragma once

#include "core/plug/Plug.h"
#include "engine/Geometry.h"

/// Remembers where the player has left the maps.
class MapPlug : public Plug
{
public:
    void listen() override;

    static constexpr engine::Point start{-400, 0};
    float townX = start.x;
    float townY = start.y;

private:
    void onMapPoint(const engine::Point& point);
    void onGuide() { onMapPoint(start); }
};
