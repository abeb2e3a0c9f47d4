/*
 * Keeps the last position that a map sends, and goes back to the start when a guide begins.
 */
#include "module/map/common/MapPlug.h"

#include "conf/LogicEventType.h"
#include "module/map/common/MapView.h"

void MapPlug::listen()
{
    addListener(MapView::SEND_MAP_POINT, this, &MapPlug::onMapPoint);
    addListener(LogicEventType::GUIDE_BEGINS, this, &MapPlug::onGuide);
}

void MapPlug::onMapPoint(const engine::Point& point)
{
    townX = point.x;
    townY = point.y;
}
