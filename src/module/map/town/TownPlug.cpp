#include "module/map/town/TownPlug.h"

#include "module/map/common/MapView.h"

void TownPlug::listen()
{
    addListener(MapView::SEND_MAP_POINT, this, &TownPlug::onMapPoint);
}

void TownPlug::onMapPoint(const engine::Point& point)
{
    townX = point.x;
    townY = point.y;
}
