#include "module/building/barracks/BarracksPlug.h"

#include "conf/PlugEventType.h"
#include "module/building/BuildingLogic.h"
#include "module/building/OpenedByQuest.h"
#include "module/building/barracks/BarracksView.h"
#include "module/building/barracks/SubBarracksRecruit.h"

void BarracksPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_BARRACKS, this, &BarracksPlug::onOpen);
    addListener(PlugEventType::OPEN_RECRUIT, this, &BarracksPlug::onOpenRecruits);
    addListener(PlugEventType::OPEN_SUB_BARRACKS_RECRUIT, this, &BarracksPlug::onRecruit);
}

void BarracksPlug::onOpen(int building)
{
    iszy = building == openedByQuest;
    open(BarracksView::details);
}

void BarracksPlug::onOpenRecruits()
{
    open(BarracksView::recruits);
}

void BarracksPlug::open(int tab)
{
    const auto screen = engine::make<BarracksView>(tab, iszy);
    view = screen;
    screen->show();
}

void BarracksPlug::onRecruit(int troop)
{
    const ConstructInfo* const unit = BuildingLogic::ins().getBuildingInfo(troop);
    if (const auto screen = view.lock(); screen && unit)
    {
        screen->openDetail(engine::make<SubBarracksRecruit>(*unit));
    }
}
