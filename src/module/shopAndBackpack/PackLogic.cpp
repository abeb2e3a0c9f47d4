#include "module/shopAndBackpack/PackLogic.h"

#include "conf/PlugEventType.h"
#include "module/shopAndBackpack/PackView.h"

void PackLogic::listen()
{
    addListener(PlugEventType::OPEN_SUB_ITEM, this, &PackLogic::onOpen);
}

void PackLogic::onOpen()
{
    engine::make<PackView>()->show();
}
