#include "module/map/city/CityPlug.h"

#include "module/map/common/MapView.h"

void CityPlug::listen()
{
    addListener(MapView::SEND_MAP_POINT, this, &CityPlug::onMapPoint);
}

void CityPlug::onMapPoint(const engine::Point& point)
{
    townX = point.x;
    townY = point.y;
}
