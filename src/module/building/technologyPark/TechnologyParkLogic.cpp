#include "module/building/technologyPark/TechnologyParkLogic.h"

#include "conf/PlugEventType.h"
#include "module/building/OpenedByQuest.h"
#include "module/building/technologyPark/TechnologyParkView.h"

void TechnologyParkLogic::listen()
{
    addListener(PlugEventType::OPEN_SUB_TECHNOLOGY_INFO, this, &TechnologyParkLogic::onOpen);
    addListener(PlugEventType::OPEN_SUB_TECHNOLOGY_INFO_TARK, this, &TechnologyParkLogic::onOpenTechnology);
}

void TechnologyParkLogic::onOpen(int building)
{
    iszy = building == openedByQuest;
    engine::make<TechnologyParkView>(iszy)->show();
}

void TechnologyParkLogic::onOpenTechnology(int technology)
{
    engine::make<TechnologyParkView>(iszy, technology)->show();
}
