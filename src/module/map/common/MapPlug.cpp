#include "module/map/common/MapPlug.h"

#include "module/map/common/MapView.h"

void MapPlug::listen()
{
    addListener(MapView::SEND_MAP_POINT, this, &MapPlug::onMapPoint);
}

void MapPlug::onMapPoint(const engine::Point& point)
{
    townX = point.x;
    townY = point.y;
}
