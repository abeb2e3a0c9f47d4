#include "module/building/lnn/LnnPlug.h"

#include "conf/PlugEventType.h"
#include "module/building/OpenedByQuest.h"
#include "module/building/lnn/LnnView.h"

void LnnPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_LNN_INFO, this, &LnnPlug::onOpen);
}

void LnnPlug::onOpen(int building)
{
    iszy = building == openedByQuest;
    engine::make<LnnView>(iszy)->show();
}
