#include "module/furnace/FurnacePlug.h"

#include "conf/PlugEventType.h"
#include "module/furnace/FurnaceView.h"

void FurnacePlug::listen()
{
    addListener(PlugEventType::OPEN_FURNACE, this, &FurnacePlug::onOpen);
}

void FurnacePlug::onOpen()
{
    engine::make<FurnaceView>()->show();
}
