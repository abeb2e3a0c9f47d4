#include "module/building/Wall/WallPlug.h"

#include "conf/PlugEventType.h"
#include "module/building/BuildingLogic.h"
#include "module/building/OpenedByQuest.h"
#include "module/building/Wall/WallView.h"
#include "module/building/barracks/SubBarracksRecruit.h"

void WallPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_WALL, this, &WallPlug::onOpen);
    addListener(PlugEventType::OPEN_SUB_WALL_RECRUIT, this, &WallPlug::onRecruit);
}

void WallPlug::onOpen(int building)
{
    iszy = building == openedByQuest;
    const auto screen = engine::make<WallView>(iszy);
    view = screen;
    screen->show();
}

void WallPlug::onRecruit(int fortification)
{
    const ConstructInfo* const unit = BuildingLogic::ins().getBuildingInfo(fortification);
    if (const auto screen = view.lock(); screen && unit)
    {
        screen->openDetail(engine::make<SubBarracksRecruit>(*unit));
    }
}
