#include "module/tower/TowerPlug.h"

#include "conf/PlugEventType.h"
#include "module/tower/TowerView.h"

void TowerPlug::listen()
{
    addListener(PlugEventType::OPEN_TOWER, this, &TowerPlug::onOpen);
}

void TowerPlug::onOpen()
{
    engine::make<TowerView>()->show();
}
